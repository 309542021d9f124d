/*
 * Drives the calendar's calls through a started platform, as four different people, and checks
 * what each of them gets back. The platform is started anew before each test and its seeded tasks
 * are taken away, so a test finds just the tasks that it sends itself. `send` acts as the manager,
 * while `report` and `read` act as whoever is named. The tests then compare status codes or the
 * rows of the lists.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { DayMarks, DayTask, TaskInput, WorkTimeTask } from '@/features/calendar/records'
import type { Path } from '../../core/subject'
import { dateFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

const today = dateFromNow(0)
/**
 * What `callAs` takes to act as a person. The ids further down name the same people inside the
 * records, as in `userIds`.
 */
const people = { manager: '13800000001', leader: '13800000002', worker: '13800000003', other: '13800000004' }
type Person = keyof typeof people

let platform: ReturnType<typeof startPlatform>
const ids = { manager: '1', leader: '2', worker: '3', other: '4' }

beforeEach(() => {
  platform = startPlatform()
  // Seeded tasks would come into the lists, of which some tests take the first row and others
  // compare all rows. The executors have a table of their own and have to be removed separately.
  for (const { id } of platform.store.calendarTasks.list()) platform.store.calendarTasks.remove(id)
  for (const { id } of platform.store.taskExecutors.list()) platform.store.taskExecutors.remove(id)
})

const call = <Data>(person: Person, path: Path, fields?: object) =>
  platform.callAs<Data>(people[person], path, fields)

/** The manager sends a task; gives its id. */
async function send(fields: Partial<TaskInput> = {}) {
  // Type 3 needs no project, and a task of today without a time starts at 00:00, so it can be
  // reported on at once. Passing an `id` in the fields changes that task instead of adding one.
  const task = { taskType: 3, taskTitle: '例会', content: '进度', startDate: today, status: 1, ...fields }
  return (await call<string>('manager', 'POST PROC api/worktime', task)).data
}

/**
 * The default content has 25 characters, the fewest that are accepted.
 */
const report = (person: Person, taskId: string, fields = {}) =>
  call(person, 'POST PROC api/worktime/report', { taskId, content: '字'.repeat(25), ...fields })

const read = (person: Person, id: string) => call<WorkTimeTask>(person, `GET PROC api/worktime/${id}`)

test('a task is seen by who takes part and by who gets a report of it; a draft by its creator alone', async () => {
  const draft = await send({ status: 0, userIds: [ids.worker] })
  const sent = await send({ userIds: [ids.worker] })
  const codes = async (id: string) =>
    (await Promise.all((['manager', 'worker', 'other'] as const).map((person) => read(person, id)))).map(
      ({ code }) => code,
    )
  // The worker is named in the draft too, but taking part counts only once the status is 1.
  expect(await codes(draft)).toEqual([200, 400, 400])
  expect(await codes(sent)).toEqual([200, 200, 400])
  // The copy of the report is what opens the task to the fourth person, who takes no part in it.
  await report('worker', sent, { userIds: [ids.other] })
  expect(await codes(sent)).toEqual([200, 200, 200])
})

test('a participant reports once, from the beginning on, with 25 characters', async () => {
  const coming = await send({ startDate: dateFromNow(1), userIds: [ids.worker] })
  const id = await send({ userIds: [ids.worker] })
  const codes = []
  // All four calls start while the array is built; the loop just awaits them in turn. Only the
  // last can succeed, and the other three are refused whether or not it is done already.
  for (const attempt of [
    report('worker', coming),
    report('worker', id, { content: '字'.repeat(24) }),
    report('other', id),
    report('worker', id),
  ])
    codes.push((await attempt).code)
  // Sent after the accepted report was awaited, so it meets an executor that has one.
  codes.push((await report('worker', id)).code)
  expect(codes).toEqual([400, 400, 400, 200, 400])
})

test('a creator changes and deletes a task until somebody has reported', async () => {
  const id = await send({ userIds: [ids.worker, ids.leader] })
  // Opening the task sets the worker's read time, which has to outlive the change below.
  await read('worker', id)
  expect((await call('worker', `DELETE PROC api/worktime/${id}`)).code).toBe(400)

  // Three rules in one change: status 0 does not undo the sending, the worker stays and remains a
  // reader with status 1, and the leader is replaced by somebody who has not read it, with status
  // 0.
  await send({ id, taskTitle: '周会', status: 0, userIds: [ids.worker, ids.other] })
  const { data } = await read('manager', id)
  expect(data).toMatchObject({ taskTitle: '周会', status: 1 })
  expect(data.executors.map(({ userId, status }) => [userId, status])).toEqual([
    [ids.worker, 1],
    [ids.other, 0],
  ])

  await report('worker', id)
  expect((await call('manager', `DELETE PROC api/worktime/${id}`)).code).toBe(400)
})

test('who gets a copy of the own report has read it', async () => {
  const id = await send({ userIds: [ids.worker, ids.leader] })
  // Both get a copy, but only the writer's own is marked as read when it is made. The leader has
  // two unread copies, one as a participant and one of the report.
  await report('worker', id, { userIds: [ids.worker, ids.leader] })
  const reads = async (person: Person) => {
    const path = `GET PROC api/worktime/${today.replaceAll('-', '')}/1` as const
    return (await call<PageResult<DayTask>>(person, path)).data.items[0]!.read
  }
  expect([await reads('worker'), await reads('leader')]).toEqual([true, false])
})

test('a task of several days stands on each of them, and is past after the last', async () => {
  const [yesterday, tomorrow] = [-1, 1].map((days) => dateFromNow(days))
  await send({ startDate: yesterday, endDate: tomorrow, userIds: [ids.worker] })
  // Without `userIds` the manager is the only participant, hence source 0 below, while the task
  // for the worker has source 2.
  await send({ startDate: yesterday, taskTitle: '昨天' })

  const titles = async (person: Person, path: string) => {
    const day = today.replaceAll('-', '')
    const { data } = await call<PageResult<DayTask>>(person, `GET PROC api/worktime${path}/${day}/1`)
    return data.items.map(({ taskTitle, source }) => [taskTitle, source])
  }
  expect([await titles('manager', ''), await titles('manager', '/history')]).toEqual([
    [['例会', 2]],
    [['昨天', 0]],
  ])
  expect(await titles('worker', '')).toEqual([['例会', 1]])

  // Turns a day such as 2026-03-05 into 202603.
  const month = today.slice(0, 7).replace('-', '')
  const { data } = await call<DayMarks[]>('worker', `GET PROC api/worktime/ym/${month}`, { extra: '例会' })
  expect(data).toContainEqual({ day: today, own: 0, in: 1, out: 0 })
})

test('the next step of a task belongs to the same project, also for who may not see that', async () => {
  const { projects, projectConfigurations, teamMembers } = platform.store
  const { prjInfoId: projectId } = projects.find(
    ({ prjInfoId, createBy }) =>
      createBy === ids.manager && !teamMembers.find({ prjInfoId, userId: ids.other }),
  )!
  projectConfigurations.find({ prjInfoId: projectId })!.prjOpen = 2
  const step = {
    taskType: 1,
    taskTitle: '吊装',
    content: '起吊',
    startDate: today,
    status: 1,
    buildType: 2,
    projectId,
  }
  // The same step is sent twice. The refused attempt must leave nothing behind, since a saved task
  // of the project would by itself open the way for the second one.
  const plan = async () => (await call('other', 'POST PROC api/worktime', step)).code
  expect(await plan()).toBe(400)
  // Now a task of this project concerns the fourth person, so `check` no longer asks whether they
  // may see the project.
  await send({ taskType: 1, projectId, userIds: [ids.other] })
  expect(await plan()).toBe(200)
})
