import type { ExamQuestion, ExamScore, ReplayEntry } from '@/features/exams/records'
import { latestBy, timeText } from '../../core/dates'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { askNext, withPoint } from './questions'
import { standingsIn, totalsOf } from './standings'
import type { LibraryQuestion, PlannedExam } from './tables'

interface ExamCall {
  id: string
}

interface DetailQuery extends ExamCall, PageQuery {
  /** "true" the questions answered rightly, "false" those answered wrongly, else all. */
  onlyError?: string
}

export const exams: Calls = ({ on, store }) => {
  on<PageQuery>('GET PROC api/exam/mine/:page', ({ body, user }) =>
    paged(
      store.exams
        .list({ corpId: user.corpId })
        .toSorted(latestBy('startTime'))
        .map(({ corpId: _corpId, questionIds: _questionIds, ...exam }) => exam),
      body,
    ),
  )

  on<ExamCall>('GET PROC api/exam/:id/score', ({ body, user }): ExamScore | undefined => {
    const exam = examOf(store, user, body.id)
    const entry = store.examEntries.find({ examId: exam.id, userId: user.id })
    if (!entry && !hasEnded(exam)) return undefined
    const window = { examName: exam.name, examStartTime: exam.startTime, examEndTime: exam.endTime }
    if (!entry) return window
    const { startTime, updateTime } = entry
    const { userId: _userId, ...standing } = standingsIn(store, user.corpId, [exam]).find(
      ({ userId }) => userId === user.id,
    )!
    return { ...standing, ...window, startTime, updateTime }
  })

  on<ExamCall & { count: number }>('POST PROC api/exam/:id/start', ({ body, user }): ExamQuestion[] => {
    const exam = runningExam(store, user, body.id)
    const examId = exam.id
    const userId = user.id
    const now = timeText()
    if (!store.examEntries.find({ examId, userId }))
      store.examEntries.add({ examId, userId, startTime: now, updateTime: now })
    const answered = new Set(store.examAnswers.list({ examId, userId }).map(({ questionId }) => questionId))
    const unanswered = exam.questionIds.filter((id) => !answered.has(id))
    return askNext(store, { userId, examId }, unanswered, Number(body.count) || 10)
  })

  on<ExamCall & { questionId: string; answer: string }>('POST PROC api/exam/:id/answer', ({ body, user }) => {
    const { id: examId, questionIds } = runningExam(store, user, body.id)
    const userId = user.id
    const entry = store.examEntries.find({ examId, userId })
    const questionId = String(body.questionId)
    if (!entry || !questionIds.includes(questionId)) throw new Refusal('本场考试没有这道题')

    const question = store.questions.get(questionId)
    const answer = readAnswer(question, body.answer)
    const given = store.examAnswers.find({ examId, userId, questionId })
    // Who missed the reply sends the same answer again.
    if (given && given.answer !== answer) throw new Refusal('这道题已经作答')
    if (!given) {
      store.examAnswers.add({ examId, userId, questionId, answer, isRight: answer === rightAnswer(question) })
      store.examEntries.change(entry.id, { updateTime: timeText() })
    }
    return totalsOf(store.examAnswers.list({ examId, userId }))
  })

  on<DetailQuery>('GET PROC api/exam/:id/detail/:page', ({ body, user }) => {
    const exam = examOf(store, user, body.id)
    const answers = new Map(
      store.examAnswers.list({ examId: exam.id, userId: user.id }).map((given) => [given.questionId, given]),
    )
    const isWanted = (id: string) => {
      const given = answers.get(id)
      if (body.onlyError) return !!given && String(given.isRight) === body.onlyError
      // What the user can still answer keeps its right options to itself.
      return !!given || hasEnded(exam)
    }
    const { items, ...page } = paged(exam.questionIds.filter(isWanted), body)
    const entries = items.map((id): ReplayEntry => ({
      question: withPoint(store, store.questions.get(id)),
      answer: answers.get(id)?.answer,
    }))
    return { ...page, items: entries }
  })
}

export const hasEnded = ({ endTime }: PlannedExam) => endTime <= timeText()

/** An exam of the company for which the user is at work. */
export function examOf(store: Store, user: User, id: string) {
  const exam = store.exams.find({ id, corpId: user.corpId })
  if (!exam) throw new Refusal('没有这场考试')
  return exam
}

function runningExam(store: Store, user: User, id: string) {
  const exam = examOf(store, user, id)
  if (exam.status === 1) throw new Refusal('考试已停考')
  if (exam.startTime > timeText()) throw new Refusal('考试尚未开始')
  if (hasEnded(exam)) throw new Refusal('考试已结束')
  return exam
}

export const rightAnswer = ({ items }: Pick<LibraryQuestion, 'items'>) =>
  items
    .filter(({ answer }) => answer)
    .map(({ number }) => number)
    .join(',')

/** The chosen numbers in the order of the options, whichever way they were sent. */
function readAnswer({ items, type }: LibraryQuestion, answer: string) {
  const sent = String(answer ?? '').split(',')
  const chosen = items.filter(({ number }) => sent.includes(String(number)))
  const isOne = type === 1 || type === 3
  if (!chosen.length || chosen.length !== sent.length || (isOne && chosen.length > 1))
    throw new Refusal('答案无效')
  return chosen.map(({ number }) => number).join(',')
}
