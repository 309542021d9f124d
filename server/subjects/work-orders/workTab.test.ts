/*
 * Tests the two list calls for work orders from the request to the reply. Before each test a new
 * platform starts, and two ordinary projects and an epoxy one get fixed names and creation times,
 * so that sorting can be checked against them. The tests give the user orders in these projects,
 * and read cuts the reply down to its counts, project names, order states and whether another page
 * follows.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  WorkOrder as ListedOrder,
  WorkOrderOverview,
  WorkOrderQuery,
} from '@/features/work-orders/records'
import { daysFromNow } from '../../core/dates'
import type { WorkOrder } from './tables'
import { startPlatform } from '../../testClient'

/**
 * The expected counts are those of the orders given within a test, so this user must have none
 * from the seed.
 */
const phone = '13800000005'
let platform: ReturnType<typeof startPlatform>
let userId: string

beforeEach(() => {
  platform = startPlatform()
  const { projects, epoxyProjects, users } = platform.store
  userId = users.find({ phone })!.id
  const [first, second] = projects.list()
  // The result of Object.assign is not stored anywhere, so this relies on list giving the stored
  // records themselves. By creation time the epoxy project lies between the two ordinary ones,
  // which shows whether both kinds are sorted together.
  Object.assign(first!, { prjName: '旧项目', createTime: '2024-01-01 08:00:00' })
  Object.assign(second!, { prjName: '新项目', createTime: '2024-03-01 08:00:00', serviceBuyer: '东礁船厂' })
  Object.assign(epoxyProjects.list()[0]!, { prjName: '环氧项目', createTime: '2024-02-01 08:00:00' })
})

/** Gives the user an order in a new task of a project. */
function give(prjName: string, fields: Partial<WorkOrder> = {}) {
  const { plans, projects, workOrders } = platform.store
  const { prjInfoId } = projects.find({ prjName })!
  // Each call adds a plan of its own, so several orders in one project are separate tasks. The
  // search test looks for this plan name.
  const { planId } = plans.add({ prjInfoId, planCode: 'P2024030107', planName: '吊装' })
  workOrders.add({ planId, userId, workStatus: '1', clockStatus: 0, createTime: daysFromNow(0), ...fields })
}

function giveEpoxy(status: string) {
  const { epoxyPlanPersons, epoxyPlans, epoxyProjects } = platform.store
  const { id: planId } = epoxyPlans.find({ prjId: epoxyProjects.list()[0]!.id })!
  epoxyPlanPersons.add({ planId, userId, status, clockInStatus: 0, createTime: daysFromNow(0) })
}

async function read(query: Partial<WorkOrderQuery> = {}) {
  const path = 'POST api/WorkOrder/GetPrjWorkOrderList'
  // The handler takes the user from the session and does not read this userId, so its value has no
  // bearing on the result.
  const { data } = await platform.callAs<WorkOrderOverview>(phone, path, { ...query, userId: '3' })
  const { workOrderList, wholeCount, pendingCount, incompleteCount, completeCount } = data
  return {
    counts: [wholeCount, pendingCount, incompleteCount, completeCount],
    names: workOrderList.items.map(({ prjName }) => prjName),
    states: workOrderList.items.flatMap((project) =>
      project.workOrderList?.map(({ workOrderStates }) => workOrderStates),
    ),
    more: workOrderList.hasNextPages,
  }
}

test('each state of an order has its own code here, and its tab', async () => {
  for (const workStatus of ['0', '1', '2', '3', '4', '5', '6'] as const) give('新项目', { workStatus })
  // All seven orders count as a whole, but the tabs add up to five: states 0 and 5 stand in none
  // of them. The counts stay the same whichever tab is asked for.
  const counts = [7, 1, 3, 1]
  expect(await read({ workType: null })).toMatchObject({
    counts,
    states: ['2', '0', '1', '3', '4', '5', '6'],
  })
  expect(await read({ workType: 1 })).toMatchObject({ counts, states: ['0'] })
  expect(await read({ workType: 2 })).toMatchObject({ counts, states: ['1', '3', '6'] })
  expect(await read({ workType: 3 })).toMatchObject({ counts, states: ['4'] })
})

test('a page holds whole projects of both kinds', async () => {
  give('旧项目')
  give('新项目')
  giveEpoxy('2')
  give('旧项目', { workStatus: '4' })

  // The page size counts projects, not orders: the four orders lie in three projects, so the first
  // page has two projects and the second has the oldest one with both of its orders.
  expect(await read({ pageNo: 1, pageSize: 2, prjSort: 2 })).toMatchObject({
    names: ['新项目', '环氧项目'],
    more: true,
  })
  expect(await read({ pageNo: 2, pageSize: 2, prjSort: 2 })).toMatchObject({
    names: ['旧项目'],
    states: ['0', '4'],
    more: false,
  })
  expect((await read({ prjSort: 1 })).names).toEqual(['旧项目', '环氧项目', '新项目'])
  // Filters apply before counting, so the ordinary orders drop out of the counts too. The epoxy
  // order has state 2, which belongs to no tab, hence the three zeros.
  expect(await read({ prjType: [10] })).toMatchObject({
    names: ['环氧项目'],
    states: ['2'],
    counts: [1, 0, 0, 0],
  })
})

test('orders are found by their day and by words', async () => {
  give('旧项目', { createTime: '2024-03-04 07:00:00' })
  give('新项目', { createTime: '2024-03-11 00:00:00' })
  // The last day is included up to its end: the order given out at midnight on the 11th is just
  // outside.
  const week = { workStartTime: '2024-03-04', workEndTime: '2024-03-10' }
  expect(await read(week)).toMatchObject({ names: ['旧项目'], counts: [1, 1, 0, 0] })
  // An empty text and null both leave the range open.
  expect((await read({ workStartTime: '', workEndTime: null })).names).toHaveLength(2)
  expect((await read({ searchValue: '东礁船厂' })).names).toEqual(['新项目'])
  expect((await read({ searchValue: '吊装' })).names).toHaveLength(2)
})

// The bounds come without leading zeros, so they cannot be compared with the stored times as plain
// text. A task is found when its span touches the range: the one from the 4th to the 8th matches a
// range beginning on the 6th. The task without an end is not found from the 13th on, though it
// starts on the 12th.
test.each([
  ['2024-3-1 0:0:0', '2024-3-4 23:59:59', ['拆卸', '吊装']],
  ['2024-3-6 0:0:0', '2024-3-12 23:59:59', ['吊装', '试车']],
  ['2024-3-13 0:0:0', '2025-3-13 23:59:59', []],
  ['', '', ['拆卸', '吊装', '试车']],
])('from %s to %s %j are planned', async (searchBeginTime, searchEndTime, expected) => {
  // The orders go into a new project and the query names it, which keeps seeded orders out of the
  // result.
  const { plans, projects, workOrders } = platform.store
  const { prjInfoId } = projects.add({ createBy: userId })
  for (const [planName, planStartTime, planEndTime] of [
    ['拆卸', '2024-03-01 00:00:00', '2024-03-03 00:00:00'],
    ['吊装', '2024-03-04 00:00:00', '2024-03-08 00:00:00'],
    ['试车', '2024-03-12 00:00:00', ''],
  ] as const)
    workOrders.add({ planId: plans.add({ prjInfoId, planName, planStartTime, planEndTime }).planId, userId })
  const query = { prjId: prjInfoId, searchBeginTime, searchEndTime, workSort: '5' }
  const path = 'POST api/WorkOrder/GetWorkOrderList'
  const { data } = await platform.callAs<PageResult<ListedOrder>>(phone, path, query)
  expect(data.items.map(({ workContent }) => workContent)).toEqual(expected)
})
