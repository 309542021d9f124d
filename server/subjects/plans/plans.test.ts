/*
 * Tests the plan calls through a platform started afresh for each test. Requests go in through
 * post as a certain user, while the store is read and changed directly to set up states and to
 * check what a call left behind. The tests lean on seeded rows, such as the plan "轴承更换", and the
 * non-null marks mean that a missing row breaks the test at once.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { PlanListItem, PrjDataGather, PrjGatherPart } from '@/features/plans/records'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'

const [manager, worker] = ['13800000001', '13800000003']
let platform: ReturnType<typeof startPlatform>
let prjInfoId: string
let planId: string

// Tests change rows in place, so each starts with its own platform, and the ids are read again
// from that store.
beforeEach(() => {
  platform = startPlatform()
  const plan = platform.store.plans.find({ planName: '轴承更换' })!
  ;({ planId, prjInfoId } = plan)
})

/**
 * Posts as the manager unless another phone is given, so a test names a user only where it matters
 * who calls.
 */
const post = <Data = unknown>(path: string, fields: object, phone = manager) =>
  platform.callAs<Data>(phone, `POST ${path}` as Path, fields)

test('only who manages the work can change a plan', async () => {
  const { store } = platform
  const { requireId } = store.planRequires.find({ planId })!
  const { gathereId } = store.gatherGroups.find({ planId })!
  const { id: planTemplateId } = store.planTemplates.find({ templateType: 1 })!
  // Kept as text, because rows held by reference would change along with the store and the
  // comparison at the end could not fail.
  const before = JSON.stringify(store.plans.list())
  // The ids belong to stored rows, so that a call is refused for the missing right and not for a
  // row that cannot be found.
  const calls: Record<string, object> = {
    'api/ConstructionPlan/PlanAdd': { prjInfoId, planName: '吊装' },
    'api/ConstructionPlan/PlanUpdate': { planId, planName: '吊装' },
    'api/ConstructionPlan/MovePlanList': { planIds: [planId] },
    'api/ConstructionPlan/WorkOderUpdate': { planId, workUserList: [{ userId: '1' }] },
    'api/ConstructionPlan/updateplanTemplate': { prjInfoId, planTemplateId },
    'api/ConstructionPlan/PlanRequireDelete': { requireId },
    'api/Project/DeletePrjDataGather': { gathereId },
    'api/WorkOrder/DeleteConstructionPlan': { planId },
  }
  for (const [path, fields] of Object.entries(calls))
    expect(await post(path, fields, worker), path).toMatchObject({
      code: 400,
      message: '您没有管理该项目的权限',
    })
  expect(JSON.stringify(store.plans.list())).toBe(before)
})

test('a task can be deleted until somebody has clocked in or recorded something', async () => {
  const { store } = platform
  // An order that is accepted but not clocked in, so that clocking in and recording can each be
  // tried alone.
  const accepted = store.workOrders.find({ workStatus: '2', clockStatus: 0 })!
  const { planId: id, userId } = accepted
  const remove = async () => (await post('api/WorkOrder/DeleteConstructionPlan', { planId: id })).code
  store.workOrders.change(accepted.id, { clockStatus: 2 })
  expect(await remove()).toBe(400)
  // Taken back so that the next refusal can come only from the recorded requirement.
  store.workOrders.change(accepted.id, { clockStatus: 0 })

  const { requireId } = store.planRequires.find({ planId: id })!
  const fields = { requireId, workRecords: '已清理' }
  // Sent as the user who holds the order and not as the default manager.
  await post('api/ConstructionPlan/UpdatePlanRequireInfo', fields, store.users.get(userId).phone)
  expect(await remove()).toBe(400)
  // Setting the status back is the only step between the refused deletion and the one that
  // succeeds.
  store.planRequires.change(requireId, { status: 1 })

  expect(await remove()).toBe(200)
  expect(store.workOrders.list({ planId: id })).toEqual([])
  // The last message of the user is read, since earlier ones may come from the seed.
  expect(store.messages.list({ userId }).at(-1)!.noticeTitle).toBe('工单撤回')
})

test('nobody gets two orders for a task, and who gets one is told', async () => {
  const { store } = platform
  const [order] = store.workOrders.list({ planId })
  // Looks for a project member who has no order for this task yet; the seed must contain one, or
  // the destructuring throws.
  const { userId } = store.teamMembers.find(
    (member) =>
      member.prjInfoId === prjInfoId &&
      member.identity !== '1' &&
      !store.workOrders.find({ planId, userId: member.userId }),
  )!
  const count = store.workOrders.list({ planId }).length
  // One user who already has an order and a new one named twice: three entries, of which just one
  // may become an order.
  const workUserList = [{ userId: order!.userId }, { userId }, { userId }]
  await post('api/ConstructionPlan/WorkOderUpdate', { planId, workUserList })
  expect(store.workOrders.list({ planId })).toHaveLength(count + 1)
  const { planName } = store.plans.get(planId)
  expect(store.messages.list({ userId }).at(-1)!.noticeContent).toContain(`“${planName}”`)
})

test('who is to do a task after all gets the closed order again', async () => {
  const { workOrders } = platform.store
  const [order] = workOrders.list({ planId })
  // Closes the order directly in the store, with a reason that must be gone once it is given out
  // again.
  Object.assign(order!, { workStatus: '5', returnReason: '施工安排调整' })
  await post('api/ConstructionPlan/WorkOderUpdate', { planId, workUserList: [{ userId: order!.userId }] })
  // Comparing the whole list shows two things: the old id is kept, and no second order stands
  // beside it.
  expect(workOrders.list({ planId, userId: order!.userId })).toEqual([
    expect.objectContaining({ id: order!.id, workStatus: '1', returnReason: '' }),
  ])
})

test('a new task has a code of its own, also after another one was deleted', async () => {
  const add = async (planName: string) =>
    (await post<string>('api/ConstructionPlan/PlanAdd', { prjInfoId, planName })).data
  const first = await add('吊装')
  await add('试车')
  // Deleting the first of two new tasks sets the trap. With n tasks before, n + 1 are left, so a
  // code made from the count plus one would be n + 2 again, the number the second task would
  // already have.
  await post('api/WorkOrder/DeleteConstructionPlan', { planId: first })
  await add('涂装')
  const codes = platform.store.plans.list({ prjInfoId }).map(({ planCode }) => planCode)
  expect(new Set(codes).size).toBe(codes.length)
})

test('moved tasks stand in their new order, with the others behind them', async () => {
  // The large page size brings all tasks in one answer, so the comparison covers the full order.
  const read = async () => {
    const { data } = await post<PageResult<PlanListItem>>('api/ConstructionPlan/PlanList', {
      prjInfoId,
      pageSize: 99,
    })
    return data.items.map((plan) => plan.planId)
  }
  const [first, second, ...others] = await read()
  // Only the two swapped tasks are sent; the others must follow in the order they had.
  await post('api/ConstructionPlan/MovePlanList', { planIds: [second, first] })
  expect(await read()).toEqual([second, first, ...others])
})

test('a template brings tasks with all that they ask for into another project', async () => {
  const { store } = platform
  const tasks = store.plans.list({ prjInfoId }).length
  await post('api/ConstructionPlan/AddPlanTemplate', { prjInfoId, planTemplateName: '大修' })
  // Another project of the same manager, so that the rights check lets the template in.
  const other = store.projects.find({
    prjStatus: '0',
    createBy: store.users.find({ phone: manager })!.id,
  })!
  const { id: planTemplateId } = store.planTemplates.find({ templateName: '大修' })!
  await post('api/ConstructionPlan/updateplanTemplate', { prjInfoId: other.prjInfoId, planTemplateId })
  const copied = store.plans.list({ prjInfoId: other.prjInfoId })
  // The count matches only if the other project had no tasks before, so the choice of project
  // above matters.
  expect(copied).toHaveLength(tasks)
  const copy = copied.find(({ planName }) => planName === '轴承更换')!
  const textsOf = (id: string) =>
    store.planRequires.list({ planId: id }).map(({ requireContent }) => requireContent)
  // Comparing arrays checks the order of the texts as well as their content.
  expect(textsOf(copy.planId)).toEqual(textsOf(planId))
})

test('measurements that a template adds belong to the group that asks for them', async () => {
  const { gathereId } = platform.store.gatherGroups.find({ planId })!
  await post('api/Project/UsePrjGatherPartTemplate', { gathereId, partNameList: ['振动'] })
  // The query gives the plan and no group, so the new part must also carry the right planId to be
  // found.
  const { data } = await post<PageResult<PrjGatherPart>>('api/Project/PrjGatherPartList', { planId })
  expect(data.items.map(({ partName }) => partName)).toContain('振动')
})

test('what is recorded in a project follows the measurements of its tasks', async () => {
  const recorded = async () => {
    const query = { prjId: prjInfoId, pageSize: 99 }
    const { data } = await post<PageResult<PrjDataGather>>('api/Project/PrjDataGatherList', query)
    return data.items.map(({ gathereName }) => gathereName)
  }
  const before = await recorded()
  // A function, because the parts it looks for exist only after the calls before it have run.
  const partCalled = (partName: string) => platform.store.gatherParts.find({ planId, partName })!.partId
  await post('api/Project/AddPrjDataGather', { planId, gathereName: '油温' })
  await post('api/Project/UsePrjGatherPartTemplate', { planId, partNameList: ['噪声', '转速'] })
  await post('api/Project/UpdateGatherPartPartName', { partId: partCalled('油温'), partName: '轴承温度' })
  await post('api/Project/DeletePrjGatherPart', { partId: partCalled('噪声') })
  // "油温" shows up under its new name because its group was renamed with it, "噪声" is gone because
  // its group lost its only part, and "转速" is left as added.
  expect(await recorded()).toEqual([...before, '轴承温度', '转速'])
})

test('documents of a project show only its own photos', async () => {
  // Comparing the two booleans lets one filter serve both cases: true picks a photo of this
  // project, false one of another.
  const photoIn = (isOwn: boolean) =>
    platform.store.photos.list((photo) => (photo.prjInfoId === prjInfoId) === isOwn)[0]!.imgId
  const [own, foreign] = [photoIn(true), photoIn(false)]
  const addScheme = (SchemeImgPath: string) => {
    const addProjectScheme = [{ SchemeName: '吊装', SchemeContent: '分段吊装', SchemeImgPath }]
    return post('api/Equipment/IAddProjectScheme', { prjId: prjInfoId, addProjectScheme })
  }
  const addReport = (afterRepair: string) =>
    post('api/Equipment/IAddProjectReport', {
      prjId: prjInfoId,
      schemeName: '叶轮',
      beforeRepair: own,
      afterRepair,
    })
  for (const add of [addScheme, addReport]) {
    // The foreign photo is tried in both kinds of document; for the report beforeRepair stays an
    // own photo, so afterRepair alone causes the refusal.
    expect(await add(foreign)).toMatchObject({ code: 400, message: '请选择项目的照片' })
    expect(await add(own)).toMatchObject({ code: 200 })
  }
})
