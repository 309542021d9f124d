/*
 * Drives the report calls through the test client as four people: a manager who receives reports,
 * a leader who gets copies, and two who write. The clock stands still, and the tests move it by
 * hand to cross deadlines. A report comes into being when its writer reads an open day, so the
 * usual path is to add a template, read, write an entry and only then submit and review. Refusals
 * show as code 400.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  PeriodMark,
  ProjectStep,
  RankingRow,
  ReportDetail,
  ReportEvaluation,
  ReviewRow,
  WorkReport,
} from '@/features/reports/records'
import { daysFromNow } from '../../core/dates'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'

const people = { manager: '13800000001', leader: '13800000002', worker: '13800000003', other: '13800000004' }
type Person = keyof typeof people
/**
 * Must belong to the same users as the accounts above: templates name people by id, calls by
 * account.
 */
const ids: Record<Person, string> = { manager: '1', leader: '2', worker: '3', other: '4' }

let platform: ReturnType<typeof startPlatform>

// Only `Date` is faked, so real timers behind the calls still run. The time has no zone and is
// read as local, like the other times set below.
beforeEach(() => {
  // A Wednesday.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-18T08:59:00') })
  // 30 days in milliseconds, more than the furthest jump of the clock below, from 18 to 31 March.
  platform = startPlatform({ accessTokenLife: 30 * 24 * 3600_000 })
  const { reportTemplates, workReports, reportEntries, reportEvaluations } = platform.store
  // Each test starts without templates, reports, entries or evaluations. Users, projects and
  // contacts stay, since the tests look them up.
  for (const table of [reportTemplates, workReports, reportEntries, reportEvaluations])
    for (const { id } of table.list()) table.remove(id)
})
afterEach(() => void vi.useRealTimers())

const call = <Data>(person: Person, path: Path, fields?: object) =>
  platform.callAs<Data>(people[person], path, fields)

/** A template under which the worker and the other one report to the manager; the leader gets a copy. */
const addTemplate = (fields = {}) =>
  platform.store.reportTemplates.add({
    name: '日报',
    type: 1,
    deadline: 0,
    corpId: platform.store.users.get(ids.worker).corpId,
    isForAll: false,
    writers: [ids.worker, ids.other],
    recipients: [ids.manager],
    copies: [ids.leader],
    ...fields,
  }).id

/**
 * Sent twice unchanged it counts as a repeat, so a test that wants a second entry must change the
 * content.
 */
const entry = { content: '清洗叶轮', reportCategory: 2 }
/**
 * More than a look: reading an open day creates the report that `write` and submit need. The
 * result is empty when the day has no report and can't get one.
 */
const read = async (person: Person, tplId: string, day = '20260318') =>
  (await call<WorkReport>(person, `GET PROC api/workreport/mine/${day}`, { tplId })).data
const write = (person: Person, reportId: string, fields = {}) =>
  call<string>(person, `POST PROC api/workreport/${reportId}/detail`, { ...entry, ...fields })
const plan = (person: Person, templateId: string, fields = {}) =>
  call<string>(person, 'POST PROC api/workreport/plan', {
    ...entry,
    templateId,
    planDate: '2026-03-19',
    ...fields,
  })

/**
 * The entry in between is needed, as a report without work done can't be submitted.
 */
async function submitReport(tplId: string, person: Person = 'worker') {
  const { id } = await read(person, tplId)
  await write(person, id)
  await call(person, `PUT PROC api/workreport/submit/${id}`)
  return id
}

// The worker reads while the other one plans, so a report left by a plan can't turn up among the
// worker's days. With grace and a cut-off at 09:00, the 17th is still open at 08:59; at 09:01 it
// is closed and the 18th takes its place.
test.each([
  // Without grace a day is closed with its end; then the next one is written, and planned no more.
  { deadline: 0, time: '08:59', written: ['18'], planned: ['19'] },
  // With it, yesterday is open until the cut-off, and today is still being planned.
  { deadline: 1, time: '08:59', written: ['17'], planned: ['18', '19'] },
  { deadline: 1, time: '09:01', written: ['18'], planned: ['19'] },
])(
  'days that can be written and planned at $time, deadline $deadline',
  async ({ deadline, time, ...days }) => {
    vi.setSystemTime(new Date(`2026-03-18T${time}:00`))
    const tplId = addTemplate({ deadline, cutoffTime: '09:00' })
    const written = []
    const planned = []
    for (const day of ['16', '17', '18', '19']) {
      if (await read('worker', tplId, `202603${day}`)) written.push(day)
      const { code } = await plan('other', tplId, { planDate: `2026-03-${day}` })
      if (code === 200) planned.push(day)
    }
    expect({ written, planned }).toEqual(days)
  },
)

test.each([
  // From the deadline of the last one to its own.
  { type: 2, now: '03-16T11:59', written: ['0315'] },
  { type: 2, now: '03-16T12:01', written: ['0322'] },
  { type: 2, now: '03-22T20:00', written: ['0322'] },
  { type: 3, now: '03-01T11:59', written: ['0228'] },
  { type: 3, now: '03-01T12:01', written: ['0331'] },
  { type: 3, now: '03-31T20:00', written: ['0331'] },
] as const)('periods of type $type that can be written on $now', async ({ type, now, written }) => {
  const tplId = addTemplate({ type, deadline: 1, cutoffTime: '12:00' })
  vi.setSystemTime(new Date(`2026-${now}:00`))
  const found = []
  // Ends of both kinds of period are tried under each template: 15 and 22 March are Sundays, the
  // other two the last days of months. One of the four is open at a time, and until noon it is
  // still the last one.
  for (const day of ['0228', '0315', '0322', '0331'])
    if (await read('worker', tplId, `2026${day}`)) found.push(day)
  expect(found).toEqual(written)
  // A plan is refused under both types, even for 5 April, which is itself the end of a week.
  expect((await plan('worker', tplId, { planDate: '2026-04-05' })).code).toBe(400)
})

test('only its owner writes and submits a report, and nobody changes it once it is evaluated', async () => {
  const tplId = addTemplate()
  const { id } = await read('worker', tplId)
  // Arguments are evaluated from left to right, so the calls start in the order written. The
  // scores 4, 4, 5 below need that: with 5 first, the fours would be refused.
  const codes = async (...calls: ReturnType<typeof call>[]) =>
    (await Promise.all(calls)).map(({ code }) => code)
  const submit = (person: Person) => call(person, `PUT PROC api/workreport/submit/${id}`)
  const score = (person: Person, stars: number) =>
    call(person, `POST PROC api/workreport/${id}/score/${stars}`)

  // Three reasons for the same code: nothing to submit yet, not the writer, not yet submitted.
  expect(await codes(submit('worker'), write('manager', id), score('manager', 4))).toEqual([400, 400, 400])
  const { data: entryId } = await write('worker', id)
  expect(await codes(submit('manager'), submit('worker'))).toEqual([400, 200])
  // Refused in turn: the writer, who only gets a copy, another writer, and a score above 5.
  expect(await codes(score('worker', 5), score('leader', 5), score('other', 5), score('manager', 6))).toEqual(
    [400, 400, 400, 400],
  )
  // The same again is the repeat of a call whose reply was lost.
  expect(await codes(score('manager', 4), score('manager', 4), score('manager', 5))).toEqual([200, 200, 400])
  expect(
    await codes(write('worker', id), call('worker', `DELETE PROC api/workreport/detail/${entryId}`)),
  ).toEqual([400, 400])
})

test('a plan is carried out once, on its day, and changed by who made it', async () => {
  const tplId = addTemplate()
  const { data: planId } = await plan('manager', tplId, { planOwner: ids.worker })
  // Who gets copies can't plan for others, the manager doesn't write under this template, and a
  // plan belongs to its maker, not to who carries it out.
  const refused = [
    plan('leader', tplId, { planOwner: ids.worker }),
    plan('manager', tplId, { planOwner: ids.manager }),
    call('worker', `DELETE PROC api/workreport/plan/${planId}`),
  ]
  expect((await Promise.all(refused)).map(({ code }) => code)).toEqual([400, 400, 400])

  vi.setSystemTime(new Date('2026-03-19T08:00:00'))
  const report = await read('worker', tplId, '20260319')
  expect(report.details).toMatchObject([{ id: planId, createBy: ids.manager, planOwner: ids.worker }])
  const first = await write('worker', report.id, { planId })
  // A plan has one entry of work, which a second write changes: same id, new content. So two rows
  // are left, the plan with its old text and the work with the new one.
  const again = await write('worker', report.id, { planId, content: '已完成' })
  expect(again.data).toBe(first.data)
  expect((await read('worker', tplId, '20260319')).details?.map(({ content }) => content)).toEqual([
    '清洗叶轮',
    '已完成',
  ])
  expect((await call('manager', `DELETE PROC api/workreport/plan/${planId}`)).code).toBe(400)
})

test('what is sent again after its reply was lost is stored once', async () => {
  const tplId = addTemplate()
  const { id: reportId } = await read('worker', tplId)
  const { data: entryId } = await write('worker', reportId)
  const comment = (content: string) =>
    call<ReportEvaluation>('manager', `POST PROC api/workreport/evaluate/${entryId}`, { content })
  const idsOf = async (...calls: Promise<{ data: unknown }>[]) =>
    (await Promise.all(calls)).map(({ data }) => data)

  expect(new Set(await idsOf(write('worker', reportId), write('worker', reportId)))).toEqual(
    new Set([entryId]),
  )
  expect(await write('worker', reportId, { content: '测量间隙' })).not.toMatchObject({ data: entryId })
  expect(new Set(await idsOf(plan('worker', tplId), plan('worker', tplId))).size).toBe(1)
  // One after the other, since the second must find the first. Only the same words count as a
  // repeat, so the third gets an id of its own.
  const [first, again, other] = [await comment('好'), await comment('好'), await comment('很好')]
  expect(again.data).toEqual(first.data)
  expect(other.data.id).not.toBe(first.data.id)

  // Later, the same was done once more.
  platform.store.reportEntries.change(entryId, { createTime: daysFromNow(-1) })
  // An equal entry that is a day old isn't taken for a repeat any more, so a new one is stored.
  expect(await write('worker', reportId)).not.toMatchObject({ data: entryId })
})

test('reviewers find what waits for them, and the month ranks by the mean of its scores', async () => {
  const tplId = addTemplate()
  const id = await submitReport(tplId)
  await submitReport(tplId, 'other')
  const waiting = async (person: Person) => {
    const { data } = await call<PageResult<ReviewRow>>(person, 'POST PROC api/workreport/view', {
      evaluated: false,
    })
    return data.items.map(({ reporter }) => reporter).toSorted()
  }
  expect(await waiting('manager')).toEqual(['王建国', '赵小磊'])
  expect(await waiting('worker')).toEqual([])
  await call('manager', `POST PROC api/workreport/${id}/score/4`)
  // One review is enough for who may only comment.
  expect([await waiting('manager'), await waiting('leader')]).toEqual([['赵小磊'], ['赵小磊']])

  // A writer may ask for the ranking too. Without a score, the other one stands at -1 and comes
  // last.
  const { data } = await call<RankingRow[]>('worker', `GET PROC api/workreport/ranking/202603/${tplId}`)
  expect(data.map(({ userName, score, position }) => [userName, score, position])).toEqual([
    ['王建国', 4, 1],
    ['赵小磊', -1, 2],
  ])
  const marks = await call<PeriodMark[]>('worker', 'GET PROC api/workreport/ym/202603', { tplId })
  expect(marks.data).toEqual([{ day: '2026-03-18', score: 4, status: 1 }])
})

test('the team of a project reads what was done for it; what an entry names must be known to its writer', async () => {
  const tplId = addTemplate()
  const { prjInfoId, prjCode, prjName } = platform.store.projects.find({
    prjName: '普陀东礁船厂3号坞排水泵大修',
  })!
  const [contact] = platform.store.contacts.list()
  // Names, code and type are wrong on purpose and only the ids are right: what is read back must
  // come from the store.
  const customs = [{ customerId: contact!.id, userName: '假名', contactWay: '现场拜访' }]
  const project = { projectId: prjInfoId, projectName: '假名', projectCode: 'X', projectType: 1 }
  const { id } = await read('worker', tplId)
  const about = { reportCategory: 1, projects: [project], customs }
  const { data: entryId } = await write('worker', id, about)
  // It exists, so the refusal comes from the worker's lack of rights in it and not from an unknown
  // id.
  const foreign = platform.store.projects.add({ prjName: '别家项目' }).prjInfoId
  const refused = await write('worker', id, { ...about, projects: [{ ...project, projectId: foreign }] })
  expect(refused.code).toBe(400)

  const seen = (person: Person) => call<ReportDetail[]>(person, `GET PROC api/workreport/detail/${entryId}`)
  // The other one is on the project's team but no reviewer: the draft is closed to them until it
  // is submitted.
  expect((await seen('other')).code).toBe(400)
  await call('worker', `PUT PROC api/workreport/submit/${id}`)
  expect((await seen('other')).data).toMatchObject([
    { projects: [{ projectName: prjName, projectType: 2 }], customs: [{ userName: contact!.customerName }] },
  ])
  const steps = await call<ProjectStep[]>('other', `GET PROC api/workreport/projectReport/${prjCode}`)
  expect(steps.data).toMatchObject([{ reportDetailId: entryId, userName: '王建国', days: 0 }])
})
