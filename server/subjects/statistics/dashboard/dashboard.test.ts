/*
 * Checks the dashboard's counts and hour sums against a small, known set of projects and clock
 * pairs. The setup runs once and all tests share its store, so rows that one test adds stay there
 * for the next. The times sit on the edges of February, March and the year 2024, where a wrong
 * period would show at once.
 */
import { beforeAll, expect, test } from 'vitest'
import type {
  CountStatistics,
  ProjectHourPage,
  WorkHourStatistics,
} from '@/features/statistics/dashboard/records'
import { startPlatform } from '../../../testClient'

const platform = startPlatform()
const { store } = platform
const phone = '13800000003'

beforeAll(async () => {
  const worker = store.users.find({ phone })!
  // Existing projects and clock pairs would add to the expected counts, so both tables are emptied
  // first. The two kinds of rows have different keys: a row without an id is removed by its
  // prjInfoId.
  for (const table of [store.projects, store.clockPairs] as const)
    for (const row of table.list()) table.remove('id' in row ? row.id : row.prjInfoId)

  const addProject = (createTime: string, prjType: string, isOwn: boolean) => {
    const { prjInfoId } = store.projects.add({ createTime, prjType, serviceId: worker.corpId })
    store.projectConfigurations.add({ prjInfoId, prjOpen: 1 })
    if (isOwn) store.teamMembers.add({ prjInfoId, userId: worker.id, identity: '3' })
    return prjInfoId
  }
  addProject('2024-02-29 23:59:59', '1', true)
  addProject('2024-03-01 00:00:00', '4', false)
  // Created on the last day of 2023, this project must be absent from every count for 2024, yet it
  // carries the hours worked in 2024. Hours therefore follow the clock, not the project's
  // creation.
  const prjInfoId = addProject('2023-12-31 08:00:00', '2', true)
  // The pairs last 0.1, 0.2 and 8 hours. The last one crosses midnight from 29 February to 1
  // March, so each month gets 4 hours of it.
  for (const [startTime, endTime] of [
    ['2024-02-01 08:00:00', '2024-02-01 08:06:00'],
    ['2024-02-01 13:00:00', '2024-02-01 13:12:00'],
    ['2024-02-29 20:00:00', '2024-03-01 04:00:00'],
  ] as const)
    store.clockPairs.add({ userId: worker.id, prjInfoId, startTime, endTime })
})

test.each([
  ['1', '', '', { 2: 1 }],
  ['999', '', '', { 2: 1, 3: 1 }],
  ['999', '2,99', '', { 3: 1 }],
  ['2', '', '2', { 29: 1 }],
])('projects of ownership %s, kinds "%s" and month "%s"', async (prjOwnership, prjType, month, expected) => {
  const query = { prjOwnership, prjType, dateTimeYear: '2024', dateTimeMonth: month }
  const { data } = await platform.callAs<CountStatistics>(phone, 'POST api/Project/PrjStatistics', query)
  const found = data.prjs.filter(({ myMonthCount }) => myMonthCount)
  // Only periods with a count are compared, by their number: { 29: 1 } is one project on the 29th.
  // The length check below covers the empty ones, 29 days for February 2024 or 12 months for a
  // year.
  expect(Object.fromEntries(found.map(({ date, myMonthCount }) => [date, myMonthCount]))).toEqual(expected)
  expect([data.prjs.length, data.myCount]).toEqual([month ? 29 : 12, found.length])
})

test('hours are summed by time and by project, over the same period', async () => {
  const ask = <Data>(name: string, dateTimeMonth: string) =>
    platform.callAs<Data>(phone, `POST api/Project/${name}`, { dateTimeYear: '2024', dateTimeMonth })
  const byTime = await ask<WorkHourStatistics>('GetUserWorkTimeStatistics', '2')
  // February holds 0.1 + 0.2 + 4 = 4.3 hours, and its first day 0.3. Unrounded, 0.1 + 0.2 would
  // give 0.30000000000000004 and fail toEqual. The whole year adds the 4 hours of March, which
  // makes 8.3.
  expect(byTime.data.timeCount).toBe(4.3)
  expect(byTime.data.workTimeStatistics[0]).toEqual({ date: 1, clockTime: 0.3 })
  const byProject = await ask<ProjectHourPage>('GetUserPrjWorkTimeStatistics', '')
  expect(byProject.data).toMatchObject({ sum1: 8.3, items: [{ clockTime: 8.3 }] })
})

test('an order is executed from when it is accepted, and no more once it is closed', async () => {
  const [project] = store.projects.list()
  const { planId } = store.plans.add({ prjInfoId: project!.prjInfoId })
  // One order in each status: 2, 3, 4 and 6 make the 4 executed ones, 0 is the single returned
  // one, and 1 and 5 count as neither.
  for (const workStatus of ['0', '1', '2', '3', '4', '5', '6'] as const)
    store.workOrders.add({ planId, workStatus, createTime: '2024-02-01 08:00:00' })
  const query = { prjOwnership: '999', prjType: '', dateTimeYear: '2024', dateTimeMonth: '' }
  const { data } = await platform.callAs<CountStatistics>(
    phone,
    'POST api/WorkOrder/PrjWorkStatistics',
    query,
  )
  expect(data).toMatchObject({ myCount: 4, deliveryCount: 1 })
})
