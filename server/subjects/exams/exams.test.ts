/*
 * Tests exams, practice, knowledge points and the judging of questions through calls to a platform
 * that is started anew for each test. Calls are made as one of four people, chosen by phone
 * number; one helper returns the whole reply, for tests that look at its code, and two others just
 * the data. The tests also reach into the store, to set up exams, to move their end into the past
 * and to check what was saved.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  ExamCountEntry,
  ExamHistoryEntry,
  ExamQuestion,
  ExamScore,
  ExamTotals,
  KnowledgeCounts,
  KnowledgePoint,
  PracticeCounts,
  RankingRow,
  ReplayEntry,
} from '@/features/exams/records'
import { daysFromNow } from '../../core/dates'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'
import { rightAnswer } from './exams'

const phones = {
  manager: '13800000001',
  leader: '13800000002',
  worker: '13800000003',
  stranger: '13800000005',
}
type Who = keyof typeof phones

let platform: ReturnType<typeof startPlatform>

beforeEach(() => {
  platform = startPlatform()
})

const ask = <Data>(who: Who, verb: string, path: string, fields: object = {}) =>
  platform.callAs<Data>(phones[who], `${verb} PROC api/${path}` as Path, fields)
const get = async <Data>(who: Who, path: string, fields: object = {}) =>
  (await ask<Data>(who, 'GET', path, fields)).data
const post = async <Data>(who: Who, path: string, fields: object = {}) =>
  (await ask<Data>(who, 'POST', path, fields)).data

/**
 * Needs a question with at least one item that is not marked as an answer.
 */
const wrongAnswer = ({ items }: ExamQuestion) => String(items.find(({ answer }) => !answer)!.number)

/** An exam of the company with that many questions. */
function planExam(count: number, [startTime, endTime] = [daysFromNow(-1), daysFromNow(1)]) {
  // The exam belongs to the worker's company, which the stranger is not part of.
  const { corpId } = platform.store.users.find({ phone: phones.worker })!
  // Only passed questions are used. If the store held fewer than count, the exam would be shorter
  // without any error.
  const questionIds = platform.store.questions
    .list({ status: 1 })
    .slice(0, count)
    .map(({ id }) => id)
  // Tests change the returned record directly, for example its status or end time, and the
  // platform sees the change.
  return platform.store.exams.add({
    name: '试题',
    type: 1,
    status: 0,
    startTime,
    endTime,
    corpId,
    questionIds,
  })
}

test('an exam offers what is not answered yet, counts each answer once, and ranks who took part', async () => {
  const { id } = planExam(12)
  expect(await get('worker', `exam/${id}/score`)).toBeNull()
  const start = (who: Who) => post<ExamQuestion[]>(who, `exam/${id}/start`, { count: 10 })
  const answer = (who: Who, { id: questionId }: ExamQuestion, text: string) =>
    ask<ExamTotals>(who, 'POST', `exam/${id}/answer`, { questionId, answer: text })

  // Ten of the twelve questions are handed out, so two have not been offered when the worker
  // starts again.
  const first = await start('worker')
  expect(first).toHaveLength(10)
  await answer('worker', first[0]!, rightAnswer(first[0]!))
  await answer('worker', first[1]!, rightAnswer(first[1]!))
  // A right answer adds a point and a wrong one takes a point away: 2 - 1 = 1.
  const totals = { totalScore: 1, correctNum: 2, errorNum: 1 }
  expect((await answer('worker', first[2]!, wrongAnswer(first[2]!))).data).toEqual(totals)
  // Sending the same answer again changes no totals, while a different answer to the same question
  // is refused.
  expect((await answer('worker', first[2]!, wrongAnswer(first[2]!))).data).toEqual(totals)
  expect((await answer('worker', first[2]!, rightAnswer(first[2]!))).code).toBe(400)
  // Who skips questions gets the next ones first, then those that were skipped.
  const { questionIds } = platform.store.exams.get(id)
  // Questions 0 to 2 are answered. The two never offered, 10 and 11, come first, then the seven
  // skipped ones, 3 to 9.
  expect((await start('worker')).map((question) => question.id)).toEqual([
    ...questionIds.slice(10),
    ...questionIds.slice(3, 10),
  ])

  // One right answer gives the manager 1 point, the same as the worker's 2 - 1, so they share the
  // first place.
  const [easy] = await start('manager')
  await answer('manager', easy!, rightAnswer(easy!))
  expect(await get<ExamScore>('worker', `exam/${id}/score`)).toMatchObject({ ...totals, position: 1 })
  const ranking = async () =>
    (await get<PageResult<RankingRow>>('worker', `exam/count/exam/${id}/1`, { size: 999 })).items.map(
      ({ realName, position }) => [realName, position],
    )
  const ranked = [
    ['陈志远', 1],
    ['王建国', 1],
  ]
  expect(await ranking()).toEqual(ranked)
  // The exam began a day ago, so an end at the start of today closes it. Only then do those who
  // took no part appear, with position 1000.
  platform.store.exams.get(id).endTime = daysFromNow(0, '00:00:00')
  expect(await ranking()).toEqual([...ranked, ['林海峰', 1000], ['赵小磊', 1000]])
})

test('an exam is taken inside its time, by the people of its company', async () => {
  const refusal = async (who: Who, id: string) => {
    const { code, message } = await ask(who, 'POST', `exam/${id}/start`, { count: 10 })
    return [code, message]
  }
  expect(await refusal('worker', planExam(2, [daysFromNow(1), daysFromNow(2)]).id)).toEqual([
    400,
    '考试尚未开始',
  ])
  expect(await refusal('worker', planExam(2, [daysFromNow(-2), daysFromNow(-1)]).id)).toEqual([
    400,
    '考试已结束',
  ])
  // This exam is running, so the refusals that follow come from the company and the status, not
  // from the time.
  const running = planExam(2)
  expect(await refusal('stranger', running.id)).toEqual([400, '没有这场考试'])
  running.status = 1
  expect(await refusal('worker', running.id)).toEqual([400, '考试已停考'])
  // A refused start must not leave an entry behind, or the person would count as having taken
  // part.
  expect(platform.store.examEntries.list({ examId: running.id })).toEqual([])
})

test('a replay shows the answers; what is still open stays hidden until the end', async () => {
  const exam = planExam(3)
  // The third question is left unanswered on purpose.
  const [first, second] = await post<ExamQuestion[]>('worker', `exam/${exam.id}/start`, { count: 10 })
  const right = rightAnswer(first!)
  await post('worker', `exam/${exam.id}/answer`, { questionId: first!.id, answer: right })
  await post('worker', `exam/${exam.id}/answer`, { questionId: second!.id, answer: wrongAnswer(second!) })
  const answers = async (onlyError: string) =>
    (
      await get<PageResult<ReplayEntry>>('worker', `exam/${exam.id}/detail/1`, { size: 20, onlyError })
    ).items.map(({ answer }) => answer)

  expect(await answers('')).toEqual([right, wrongAnswer(second!)])
  // Once the exam is over the open question shows up too, with null as its answer.
  exam.endTime = daysFromNow(0, '00:00:00')
  expect(await answers('')).toEqual([right, wrongAnswer(second!), null])
  // With 'true' the replay gives the answers that were right, with 'false' the wrong ones. The
  // open question is in neither.
  expect(await answers('true')).toEqual([right])
  expect(await answers('false')).toEqual([wrongAnswer(second!)])
})

test('the latest result is that of the exam just taken, and months add up their exams, but no mock ones', async () => {
  const { id } = planExam(2)
  const latest = async () =>
    (await get<PageResult<ExamCountEntry>>('worker', 'exam/count/history/1', { size: 1 })).items[0]!
  // The worker has earlier results in the sample data, so this entry exists but belongs to another
  // exam.
  expect((await latest()).examId).not.toBe(id)
  const [question] = await post<ExamQuestion[]>('worker', `exam/${id}/start`, { count: 10 })
  await post('worker', `exam/${id}/answer`, { questionId: question!.id, answer: rightAnswer(question!) })
  expect(await latest()).toMatchObject({ examId: id, score: 1, position: 1 })

  const { items } = await get<PageResult<ExamHistoryEntry>>('manager', 'exam/history/1', { size: 10 })
  // The manager has not started the exam, and while it runs it is not in the manager's history. An
  // exam that was missed is listed, without a time of joining or a position.
  expect(items.some(({ examId }) => examId === id)).toBe(false)
  const [missed] = items.filter(({ joinTime }) => !joinTime)
  expect(missed).toMatchObject({ examName: '水泵检修技能考试', position: null })

  // The month is that of yesterday, when the exam began, which on the first of a month is the
  // month before. 2031-03-09 gives 203103.
  const ym = daysFromNow(-1).slice(0, 7).replace('-', '')
  const scoreOfMonth = async () => {
    const rows = await get<PageResult<RankingRow>>('worker', `exam/count/ym/${ym}/1`, { size: 999 })
    // Falls back to 0, because a person without points from counted exams may have no row for the
    // month.
    return rows.items.find(({ realName }) => realName === '王建国')?.score ?? 0
  }
  const months = await get<PageResult<ExamCountEntry>>('worker', 'exam/count/ymHistory/1', { size: 2 })
  const score = await scoreOfMonth()
  expect(months.items.find(({ examYm }) => examYm === ym)).toMatchObject({ score })
  // Type 0 makes it a mock exam, so its single point must drop out of the month.
  platform.store.exams.change(id, { type: 0 })
  expect(await scoreOfMonth()).toBe(score - 1)
})

test('practice asks what was not practised yet, until the category starts over', async () => {
  const [category] = platform.store.knowledgeCategories.list({ value: '电气维修' })
  // The category must hold no more than 20 questions, or the first call would not fetch them all
  // and some would still be open later.
  const fields = { category: category!.id, size: 20 }
  const questions = (clear = '') => get<ExamQuestion[]>('worker', 'practice/question', { ...fields, clear })
  const all = await questions()
  // The first question is answered wrongly and the others correctly, which accounts for the single
  // error below. A wrong answer counts as practised too.
  for (const [place, { id }] of all.entries())
    await post('worker', 'practice', { questionId: id, correct: place > 0 })

  expect(await questions()).toEqual([])
  expect(await get<PracticeCounts>('worker', 'practice/count', fields)).toEqual({
    doneCount: all.length,
    errorCount: 1,
    todoCount: 0,
  })
  // Progress is kept per person: what the worker did does not show for the stranger.
  expect(await get('stranger', 'practice/count', fields)).toMatchObject({ doneCount: 0 })
  expect(await questions('true')).toEqual(all)
})

test.each([
  { days: 0, startTime: '00:00', endTime: '24:00', enabled: false },
  { days: 1, startTime: '00:00', endTime: '24:00', enabled: true },
])('study is banned on the days of the ban: $days', async ({ days, startTime, endTime, enabled }) => {
  const [ban] = platform.store.practiceBans.list()
  // The day is reckoned from today, and the remainder wraps the week: on a Saturday, 6 + 1 = 7
  // becomes 0, Sunday. A ban from 00:00 to 24:00 makes the result independent of the hour at which
  // the test runs.
  Object.assign(ban!, { weekDays: [(new Date().getDay() + days) % 7], startTime, endTime })
  expect(await get('worker', 'practice/enabled')).toBe(enabled)
})

test('a point that was read leaves the unread ones of its reader', async () => {
  const unread = { page: 1, pageSize: 10, status: 1, readed: false, content: '轴承' }
  const list = async (who: Who) =>
    (await post<PageResult<KnowledgePoint>>(who, 'kp/listAll', unread)).items.map(({ id }) => id)
  const [id] = await list('worker')
  await ask('worker', 'PUT', `kp/${id}/read`)
  // Reading a point twice must count once, as doneCount shows at the end.
  await ask('worker', 'PUT', `kp/${id}/read`)
  expect(await list('worker')).not.toContain(id)
  expect(await list('leader')).toContain(id)
  expect(await list('stranger')).toEqual([])
  const counts = await get<KnowledgeCounts>('worker', 'kp/count', { content: '轴承' })
  expect(counts.doneCount).toBe(1)
})

test('a point leaves the queue with its last waiting question, and passed questions are published', async () => {
  const queue = () => get<PageResult<KnowledgePoint>>('worker', 'kp/audit/1', { size: 10, category: '' })
  const { items, total } = await queue()
  const [{ id }] = items as [KnowledgePoint]
  const questions = await get<ExamQuestion[]>('worker', `kp/${id}/question`, { status: 0 })
  // One question is held back to be refused; the rest are passed together.
  const [refused, ...passed] = questions.map((question) => question.id)

  await ask('worker', 'PUT', 'question/pass', { idList: passed })
  // The point stays in the queue because the question held back is still waiting.
  expect((await queue()).total).toBe(total)
  const refuse = (remark: string, result = false) =>
    ask('worker', 'PUT', `question/audit/${refused}`, { result, remark })
  await refuse('答案有误')
  // The opposite verdict comes too late and gets a 400. The last check confirms that status and
  // remark are still those of the refusal.
  expect((await refuse('', true)).code).toBe(400)
  expect((await queue()).total).toBe(total - 1)
  // The lengths match only because this point had no passed questions before.
  expect(await get<ExamQuestion[]>('manager', `kp/${id}/question`, { status: 1 })).toHaveLength(passed.length)
  expect(platform.store.questions.get(refused!)).toMatchObject({ status: 2, remark: '答案有误' })
})

test('questions are judged by the people of their company, their author included', async () => {
  const { id } = platform.store.questions.find({ submitName: '王建国', status: 0 })!
  const pass = async (who: Who) => (await ask(who, 'PUT', 'question/pass', { idList: [id] })).code
  // The stranger tries first, while the question is still open, so the refusal is due to the
  // company and not to an earlier verdict.
  expect([await pass('stranger'), await pass('worker')]).toEqual([400, 200])
})
