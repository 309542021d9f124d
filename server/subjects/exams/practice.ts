import type { PracticeBan, PracticeCounts } from '@/features/exams/records'
import { timeText } from '../../core/dates'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { isPublished, pointOf } from './library'
import { askNext } from './questions'

interface CategoryQuery {
  /** Empty: all of them. */
  category?: string
}

export const practice: Calls = ({ on, store }) => {
  on('GET PROC api/practice/ban', () => store.practiceBans.find({}))

  on('GET PROC api/practice/enabled', () => !store.practiceBans.list().some((ban) => applies(ban)))

  function questionsIn({ corpId }: User, { category }: CategoryQuery) {
    const wanted = { corpId, ...(category && { categoryId: category }) }
    const points = new Set(store.knowledgePoints.list(wanted).map(({ id }) => id))
    return store.questions.list((question) => isPublished(question) && points.has(question.pointId))
  }

  const answersOf = ({ id: userId }: User) =>
    new Map(store.practiceAnswers.list({ userId }).map((given) => [given.questionId, given]))

  on<CategoryQuery & { size: number; clear?: string }>('GET PROC api/practice/question', ({ body, user }) => {
    const questions = questionsIn(user, body)
    const answers = answersOf(user)
    if (body.clear === 'true')
      for (const { id } of questions) {
        const given = answers.get(id)
        if (given) store.practiceAnswers.remove(given.id)
        answers.delete(id)
      }
    const unanswered = questions.map(({ id }) => id).filter((id) => !answers.has(id))
    return askNext(store, { userId: user.id, examId: '' }, unanswered, Number(body.size) || 20)
  })

  on<{ questionId: string; correct: boolean }>('POST PROC api/practice', ({ body, user }) => {
    const { id: questionId, pointId } = store.questions.get(body.questionId)
    pointOf(store, user, pointId)
    const userId = user.id
    const isRight = body.correct === true
    const given = store.practiceAnswers.find({ questionId, userId })
    if (given) given.isRight = isRight
    else store.practiceAnswers.add({ questionId, userId, isRight })
  })

  on<CategoryQuery>('GET PROC api/practice/count', ({ body, user }): PracticeCounts => {
    const answers = answersOf(user)
    const questions = questionsIn(user, body)
    const given = questions.flatMap(({ id }) => answers.get(id) ?? [])
    return {
      doneCount: given.length,
      errorCount: given.filter(({ isRight }) => !isRight).length,
      todoCount: questions.length - given.length,
    }
  })
}

/** A ban may reach past midnight. */
function applies({ weekDays, startTime, endTime }: PracticeBan, now = new Date()) {
  const time = timeText(now).slice(11, 16)
  const isBetween =
    startTime <= endTime ? time >= startTime && time < endTime : time >= startTime || time < endTime
  return weekDays.includes(now.getDay()) && isBetween
}
