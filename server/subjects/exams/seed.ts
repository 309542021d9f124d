import { readFileSync } from 'node:fs'
import { daysFromNow, timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import { published, submitted } from './questionBank'
import type { Sample, Writer } from './questionBank'
import { rightAnswer } from './exams'

const readSample = (path: string) => new Uint8Array(readFileSync(new URL(path, import.meta.url))).buffer
const samples: Record<Sample, ArrayBuffer> = {
  'bearing.jpg': readSample('../projects/samples/bearing.jpg'),
  'gauge.jpg': readSample('../projects/samples/gauge.jpg'),
  'hull.jpg': readSample('../projects/samples/hull.jpg'),
  'motor.jpg': readSample('../projects/samples/motor.jpg'),
  'pump.jpg': readSample('../projects/samples/pump.jpg'),
  'pumpStart.mp4': readSample('samples/pumpStart.mp4'),
}

/** For each question: right, wrong, or "-" for none. */
type Outcome = string

interface SeededExam {
  name: string
  type?: number
  status?: number
  window: [startTime: string, endTime: string]
  /** From the published questions, in their order. */
  questions: [first: number, count: number]
  outcomes?: Partial<Record<Writer, Outcome>>
}

/** A time near now, on a round minute. */
const minutesFromNow = (minutes: number) => {
  const step = 5 * 60_000
  return timeText(new Date(Math.floor(Date.now() / step) * step + minutes * 60_000))
}

/** A day of an earlier month, and the number of that month. */
function monthsAgo(months: number, day: number) {
  const today = new Date()
  const date = new Date(today.getFullYear(), today.getMonth() - months, day)
  return { day: timeText(date).slice(0, 10), month: date.getMonth() + 1 }
}

function examPlan(): SeededExam[] {
  const monthly = (months: number, outcomes: SeededExam['outcomes']): SeededExam => {
    const { day, month } = monthsAgo(months, 18)
    return {
      name: `${month}月安全生产考试`,
      window: [`${day} 14:00:00`, `${day} 15:00:00`],
      questions: [months * 3, 10],
      outcomes,
    }
  }
  const skills = monthsAgo(1, 9)
  return [
    monthly(3, { manager: 'rrrrwrrrrr', constructionManager: 'rrrrrrrrrr', secondWorker: 'rwwrrrwr--' }),
    monthly(2, { manager: 'rrrrrrrrwr', constructionManager: 'rrwrrrrrrw', worker: 'rrrwrrrwrr' }),
    {
      name: '水泵检修技能考试',
      window: [`${skills.day} 09:00:00`, `${skills.day} 10:30:00`],
      questions: [5, 12],
      outcomes: {
        constructionManager: 'rrrrrrrrrrrw',
        worker: 'rrrrrrrrrrrr',
        secondWorker: 'rwrrrwrrrr--',
      },
    },
    monthly(1, {
      manager: 'rrrrrrrrrw',
      constructionManager: 'rrwrrrrrrr',
      worker: 'rrrrrrrrrr',
      secondWorker: 'rrwrwrrrr-',
    }),
    {
      name: '有限空间作业专项考试',
      window: [daysFromNow(-4, '15:00:00'), daysFromNow(-4, '16:00:00')],
      questions: [0, 10],
      outcomes: { manager: 'rrrrrrrrrr', worker: 'rrrrrwrrrr', secondWorker: 'rrwrrrrrwr' },
    },
    {
      name: '机械检修模拟考试',
      type: 0,
      window: [minutesFromNow(-40), minutesFromNow(440)],
      questions: [8, 12],
    },
    {
      name: `${new Date().getMonth() + 1}月安全生产考试`,
      window: [minutesFromNow(-15), minutesFromNow(105)],
      questions: [0, 15],
    },
    {
      name: '环氧浇注上岗考试',
      status: 1,
      window: [minutesFromNow(-10), minutesFromNow(50)],
      questions: [14, 5],
    },
    { name: '电气维修技能考试', window: [minutesFromNow(25), minutesFromNow(85)], questions: [6, 10] },
    {
      name: '年度安全知识竞赛',
      window: [daysFromNow(3, '14:00:00'), daysFromNow(3, '15:30:00')],
      questions: [0, 20],
    },
  ]
}

/** The people of a company by their part in its studies. */
type Staff = Record<Writer, User>

export function seed(store: Store, people: People) {
  const { dockManager, dockWorker } = people
  const dockStaff: Staff = {
    manager: dockManager,
    constructionManager: dockManager,
    worker: dockWorker,
    secondWorker: dockWorker,
  }
  for (const staff of [people, dockStaff]) {
    seedLibrary(store, staff)
    seedStudies(store, staff)
    for (const exam of examPlan()) seedExam(store, staff, exam)
  }

  // Today and tomorrow everybody can study at any time.
  const weekDays = [2, 3].map((days) => (new Date().getDay() + days) % 7)
  store.practiceBans.add({ weekDays, startTime: '08:00', endTime: '12:00' })
}

function seedLibrary(store: Store, staff: Staff) {
  const attach = (names: Sample[] = []) =>
    names.map((name) => {
      const isPicture = name.endsWith('.jpg')
      const type = isPicture ? 'image/jpeg' : 'video/mp4'
      const { id } = store.files.put({ id: `exam-${name}`, type, content: samples[name] })
      return { id, attachmentType: isPicture ? 1 : 2 }
    })
  const categoryId = (value: string) =>
    (store.knowledgeCategories.find({ value }) ?? store.knowledgeCategories.add({ value })).id

  const points = [
    ...published.map((point, place) => ({ ...point, status: 1, day: place - 40 })),
    ...submitted.map((point, place) => ({ ...point, status: 0, day: place - submitted.length })),
  ]
  for (const { category, content, writer, attached, questions, status, day } of points) {
    const { name: submitName, corpId } = staff[writer]
    const { id: pointId } = store.knowledgePoints.add({
      corpId,
      categoryId: categoryId(category),
      content,
      submitName,
      submitTime: daysFromNow(day, '16:30:00'),
      attachs: attach(attached),
    })
    for (const { options, right, attached: own, ...question } of questions)
      store.questions.add({
        ...question,
        pointId,
        status,
        submitName,
        attachs: attach(own),
        items: options.map((text, place) => ({
          id: `${pointId}-${place + 1}`,
          number: place + 1,
          content: text,
          answer: right.includes(place + 1),
        })),
      })
  }
}

/** What users have read and practised so far. */
function seedStudies(store: Store, { manager, secondWorker }: Staff) {
  const points = store.knowledgePoints.list({ corpId: manager.corpId })
  const questions = publishedIn(store, manager)
  for (const [{ id: userId }, count] of [
    [manager, 5],
    [secondWorker, 2],
  ] as const) {
    for (const { id: pointId } of points.slice(0, count)) store.knowledgeReads.add({ pointId, userId })
    for (const [place, { id: questionId }] of questions.slice(0, count * 2).entries())
      store.practiceAnswers.add({ questionId, userId, isRight: place % 4 !== 3 })
  }
}

function publishedIn(store: Store, { corpId }: User) {
  const points = new Set(store.knowledgePoints.list({ corpId }).map(({ id }) => id))
  return store.questions.list(({ status, pointId }) => status === 1 && points.has(pointId))
}

function seedExam(
  store: Store,
  staff: Staff,
  { name, type = 1, status = 0, window, questions, outcomes = {} }: SeededExam,
) {
  const [first, count] = questions
  const [startTime, endTime] = window
  const asked = publishedIn(store, staff.manager).slice(first, first + count)
  const exam = store.exams.add({
    name,
    type,
    status,
    startTime,
    endTime,
    corpId: staff.manager.corpId,
    questionIds: asked.map(({ id }) => id),
  })

  const outcomeOf = new Map(
    Object.entries(outcomes).map(([person, outcome]) => [staff[person as Writer].id, outcome]),
  )
  for (const [place, [userId, outcome]] of [...outcomeOf].entries()) {
    const begun = new Date(startTime.replaceAll('-', '/')).getTime() + (place + 1) * 97_000
    store.examEntries.add({
      examId: exam.id,
      userId,
      startTime: timeText(new Date(begun)),
      updateTime: timeText(new Date(begun + (14 + place * 3) * 61_000)),
    })
    for (const [index, question] of asked.entries()) {
      const isRight = outcome[index] === 'r'
      const wrong = question.items.find(({ answer }) => !answer) ?? question.items[0]!
      if (isRight || outcome[index] === 'w')
        store.examAnswers.add({
          examId: exam.id,
          userId,
          questionId: question.id,
          answer: isRight ? rightAnswer(question) : String(wrong.number),
          isRight,
        })
    }
  }
}
