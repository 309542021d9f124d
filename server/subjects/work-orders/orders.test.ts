/*
 * Drives work orders through the platform's calls as a manager, an executor and a colleague, and
 * checks the replies and what the store holds afterwards. A new platform starts before each test,
 * and order is the executor's order for one task. The tests put it into the state they need with
 * Object.assign on the stored row itself, past the rules, and read the result from the same
 * object. As the platform starts the executor is signed in on another order, so a sign-in that
 * should succeed needs endWork first.
 */
import { beforeEach, expect, test } from 'vitest'
import type { WorkStatus } from '@/features/work-orders/records'
import { startPlatform } from '../../testClient'
import type { WorkOrder } from './tables'

const phones = { manager: '13800000001', executor: '13800000003', colleague: '13800000004' }
type Who = keyof typeof phones

let platform: ReturnType<typeof startPlatform>
let order: WorkOrder

beforeEach(() => {
  platform = startPlatform()
  const { plans, workOrders, users } = platform.store
  const { id: userId } = users.find({ phone: '13800000003' })!
  order = workOrders.list({ userId }).find(({ planId }) => plans.get(planId).planName === '吊装')!
})

const setStatus = (who: Who, status: number, fields = {}) =>
  platform.callAs(phones[who], 'POST api/WorkOrder/WorkOrderStatusUpdate', {
    workOrdeId: order.id,
    status,
    ...fields,
  })
const clockAs = (who: Who, status: 1 | 2) =>
  platform.callAs(phones[who], 'POST api/WorkOrder/Clocking', { workId: order.id, status, isScope: 0 })

/** The order at which the executor is as the platform starts. */
const atWork = () => platform.store.workOrders.find({ userId: order.userId, clockStatus: 1 })!

const because = { returnReason: '时间冲突' }

// Code 200 means the order took the new state, 400 that it kept the old. The reason of one blank
// is trimmed to nothing and refused, and the colleague fails because the order is another
// person's.
test.each<[who: Who, from: WorkStatus, to: number, fields: object, code: number]>([
  ['executor', '1', 2, {}, 200],
  ['executor', '1', 0, because, 200],
  ['executor', '1', 0, { returnReason: ' ' }, 400],
  ['executor', '2', 0, because, 400],
  ['executor', '3', 4, {}, 200],
  ['executor', '6', 4, {}, 200],
  ['executor', '0', 4, {}, 400],
  ['executor', '5', 4, {}, 400],
  ['executor', '4', 3, {}, 400],
  ['colleague', '1', 2, {}, 400],
  ['manager', '1', 2, {}, 400],
  ['manager', '0', 5, because, 200],
  ['manager', '3', 5, because, 400],
  ['manager', '4', 3, because, 200],
  ['manager', '3', 4, {}, 200],
])('the %s brings an order from %s to %i with %o: %i', async (who, workStatus, status, fields, code) => {
  // clockStatus 2 keeps an open sign-in from refusing the moves to 4.
  Object.assign(order, { workStatus, clockStatus: 2 })
  expect((await setStatus(who, status, fields)).code).toBe(code)
  expect(order.workStatus).toBe(code === 200 ? String(status) : workStatus)
})

test('nobody completes an order before signing out', async () => {
  Object.assign(order, { workStatus: '3', clockStatus: 1 })
  expect((await setStatus('executor', 4)).message).toBe('签出后才能完成工单')
})

test('the first sign-in begins the work, and a call that is repeated records nothing', async () => {
  platform.endWork()
  Object.assign(order, { workStatus: '2' })
  const pairs = () => platform.store.clockPairs.list({ workOrderId: order.id })
  expect((await clockAs('colleague', 1)).code).toBe(400)
  expect((await clockAs('executor', 1)).code).toBe(200)
  expect((await clockAs('executor', 1)).code).toBe(400)
  expect(order).toMatchObject({ workStatus: '3', clockStatus: 1 })
  // Hours are rounded to hundredths, and one hundredth is 36 seconds. A sign-out less than 18
  // seconds after the sign-in would give 0, so the start is set back by hand.
  pairs()[0]!.startTime = '2026-03-05 08:00:00'
  expect((await clockAs('manager', 2)).code).toBe(200)
  // One element in the list also proves that the refused repeat opened no second pair.
  expect(pairs()).toMatchObject([{ inIsScope: 0, outIsScope: 0 }])
  expect(pairs()[0]!.clockTime).toBeGreaterThan(0)
})

test.each<WorkStatus>(['0', '1', '4', '5'])('nobody clocks in an order of state %s', async (workStatus) => {
  Object.assign(order, { workStatus })
  expect((await clockAs('executor', 1)).code).toBe(400)
})

test('who is at work on one order signs in on no other, of whichever kind', async () => {
  Object.assign(order, { workStatus: '2' })
  const { epoxyPlans, epoxyPlanPersons } = platform.store
  const { id: planId, planCode } = epoxyPlans.find({ equipment: '6' })!
  const { id: planPersonId } = epoxyPlanPersons.find({ planId, userId: order.userId })!
  const clockEpoxy = () =>
    platform.callAs(phones.executor, 'POST PROC api/qel_Epoxy_PlanPersonLog/add', {
      planPersonId,
      operateType: 1,
    })
  for (const clock of [() => clockAs('executor', 1), clockEpoxy])
    expect(await clock()).toMatchObject({ code: 400, message: '您已在工单“轴承更换”签入，请先签出' })
  platform.endWork()
  expect((await clockEpoxy()).code).toBe(200)
  // Now the epoxy plan is what holds the executor, and checkIsFree names it by its planCode, not
  // by a planName.
  expect((await clockAs('executor', 1)).message).toBe(`您已在工单“${planCode}”签入，请先签出`)
})

test.each([
  ['5', '已签收'],
  ['6', '中止'],
  ['8', '暂停'],
  ['9', '关闭'],
])(
  'in a project of state %s nobody begins to work, but what was begun comes to its end',
  async (prjStatus, text) => {
    const { projects, plans } = platform.store
    platform.endWork()
    Object.assign(order, { workStatus: '3' })
    projects.change(plans.get(order.planId).prjInfoId, { prjStatus })
    expect((await clockAs('executor', 1)).message).toBe(`项目当前为“${text}”，不能签入`)
    Object.assign(order, { clockStatus: 1 })
    expect((await clockAs('executor', 2)).code).toBe(200)
    // The sign-in above was set by hand and has no clock pair, so clockOut returned without
    // touching clockStatus. It has to be set to 2 here, or completing would be refused.
    Object.assign(order, { clockStatus: 2 })
    expect((await setStatus('executor', 4)).code).toBe(200)
    // Completing asks nothing of the project's state, but going on from 4 to 3 does.
    expect((await setStatus('manager', 3)).message).toBe(`项目当前为“${text}”，不能继续执行`)
  },
)

test('who is at work as the project is paused is signed out, and the hours count', async () => {
  const open = atWork()
  const { prjInfoId } = platform.store.plans.get(open.planId)
  const pause = { prjInfoId, prjStatus: 8, remark: '台风' }
  expect((await platform.callAs(phones.manager, 'POST api/Project/PrjStatusUpdate', pause)).data).toBe(true)
  expect(open.clockStatus).toBe(2)
  // With one digit toBeCloseTo allows less than 0.05 hours, three minutes, on either side of one
  // hour.
  expect(platform.store.clockPairs.list({ workOrderId: open.id }).at(-1)!.clockTime).toBeCloseTo(1, 1)
})

test('a photo that is sent again is there once', async () => {
  Object.assign(order, { workStatus: '3' })
  const { planId } = order
  const send = async (who: Who, content: string) => {
    const file = new File([content], 'photo.jpg', { type: 'image/jpeg' })
    return (await platform.callAs(phones[who], 'POST api/WorkOrder/ConstructionImgAdd', { planId, file }))
      .code
  }
  // The calls run one after the other, so the second finds the first photo stored. The repeat is
  // answered with 200 as well, and the two photos that remain are those of a and b.
  expect([await send('executor', 'a'), await send('executor', 'a'), await send('executor', 'b')]).toEqual([
    200, 200, 200,
  ])
  expect(platform.store.photos.list({ planId })).toHaveLength(2)
  // This colleague has an order of the task, but has not accepted it.
  expect(await send('colleague', 'c')).toBe(400)
})
