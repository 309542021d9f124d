/*
 * Drives the calls for dispatch orders through a freshly started platform, one for each test. The
 * tests reach a state by changing the stored records directly, act through calls as one of four
 * users, and then look at the answer or at the same records again. This works because the store
 * hands out its own objects, so plan, main and second show what a call has changed. Most of them
 * use one seeded order in progress, with its main operator signed in and a second worker who has
 * accepted.
 */
import { beforeEach, expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  EpoxyPersonHours,
  EpoxyPersonLog,
  EpoxyPlan,
  EpoxyPlanDetail,
  EpoxyPlanPerson,
  EpoxyWorkOrder,
  EpoxyWorkOrderOverview,
} from '@/features/epoxy-orders/records'
import { startPlatform } from '../../testClient'
import type { StoredEpoxyPlan } from './tables'

/**
 * The keys are the parts that people play in the order under test. The newcomer belongs neither to
 * the order nor to its project.
 */
const phones = { manager: '13800000001', main: '13800000004', second: '13800000003', newcomer: '13800000005' }
type Who = keyof typeof phones

/**
 * Set anew before each test, so changes to the records do not leak from one test into the next.
 */
let platform: ReturnType<typeof startPlatform>
let plan: StoredEpoxyPlan
let main: EpoxyPlanPerson
let second: EpoxyPlanPerson

beforeEach(() => {
  platform = startPlatform()
  platform.endWork()
  const { epoxyPlans, epoxyPlanPersons } = platform.store
  // The anchor windlasses: two workers, of whom the main operator is signed in.
  plan = epoxyPlans.find({ equipment: '6' })!
  // The seed makes the first person of an order its main operator, and this order has exactly two,
  // so both lookups are unambiguous.
  main = epoxyPlanPersons.find({ planId: plan.id, isMain: true })!
  second = epoxyPlanPersons.find({ planId: plan.id, isMain: false })!
})

/**
 * Puts the common beginning in front, so that an action reads like 'Plan/update'.
 */
const post = <Data>(who: Who, action: string, data: object) =>
  platform.callAs<Data>(phones[who], `POST PROC api/qel_Epoxy_${action}`, data)
/**
 * 1 accepts and 2 refuses. Who answers and whose assignment it is are separate, so a test can
 * answer for somebody else.
 */
const answer = (who: Who, { id }: EpoxyPlanPerson, status: 1 | 2) =>
  post(who, 'PlanPerson/updateStatus', { id, status })
/**
 * Gives the message of the reply: null when the step was taken, otherwise the reason for the
 * refusal.
 */
const step = async (who: Who, planStatus: number, remark?: string) =>
  (await post(who, 'Plan/update', { id: plan.id, planStatus, remark })).message
/**
 * Gives the code of the reply: 200 when the record was written, 400 when it was refused.
 */
const clock = async (who: Who, { id: planPersonId }: EpoxyPlanPerson, operateType: 1 | 2) =>
  (await post(who, 'PlanPersonLog/add', { planPersonId, operateType, latitude: '', longitude: '', gps: '' }))
    .code

/**
 * The values with which the checks for departure, process and hardness let an order pass; the test
 * below sets them one by one.
 */
const allDone = { beginExamineStatus: 3, buildStatus: 1, hardnessStatus: 1 } as const

test('the main operator alone brings an order from accepted to finished, each step after what it needs', async () => {
  // Puts the order back to where it has just been accepted, with none of the checks done.
  Object.assign(plan, { planStatus: '2', beginExamineStatus: 2, buildStatus: 0, hardnessStatus: 0 })
  expect(await step('main', 3)).toBe('出发检查未完成')
  plan.beginExamineStatus = 3
  // With the check done, only the person is wrong: neither the second worker nor the manager can
  // take a step.
  expect(await step('second', 3)).toBe('只有主操可以修改派工单状态')
  expect(await step('manager', 3)).toBe('只有主操可以修改派工单状态')
  // From 2 the next step is 3, so a jump to 5 is refused even for the main operator.
  expect(await step('main', 5)).toBe('派工单当前状态不能这样修改')
  const project = platform.store.epoxyProjects.get(plan.prjId)
  // The project is set back as well, to show that the work on an order moves its project from 1 to
  // 2.
  project.prjStatus = '1'
  for (const next of [3, 4, 5]) expect(await step('main', next)).toBeNull()
  expect(project.prjStatus).toBe('2')
  // A pause needs a project in state 2, so 4 refuses it although the order itself could be paused.
  project.prjStatus = '4'
  expect(await step('main', 8, '缺料')).toBe('项目需要在【施工中】才能暂停')
  project.prjStatus = '2'
  // A reason made of blanks counts as none.
  expect(await step('main', 8, ' ')).toBe('请输入暂停原因')
  expect(await step('main', 8, '缺料')).toBeNull()
  expect(plan.remark).toBe('缺料')
  // A paused order goes back to 5, the state it was paused in.
  expect(await step('main', 5)).toBeNull()
  // What is missing is named one thing at a time, the process before the hardness, so each is set
  // only after its message was seen.
  expect(await step('main', 6)).toBe('工艺信息未完成')
  plan.buildStatus = 1
  expect(await step('main', 6)).toBe('硬度信息未完成')
  plan.hardnessStatus = 1
  expect(await step('main', 6)).toBeNull()
  // The seed left the main operator signed in. That is asked first, and has its own message.
  expect(await step('main', 7)).toBe('需要签出才能报验完成')
  expect(await clock('main', main, 2)).toBe(200)
  // Signs the other worker in, so that now somebody else holds up the last step.
  await clock('second', second, 1)
  expect(await step('main', 7)).toBe('还有执行人员没有签出')
  await clock('second', second, 2)
  expect(await step('main', 7)).toBeNull()
  expect(plan.finishTime).not.toBeNull()
  // The project still runs, but an order that is finished takes no more sign-ins.
  expect(await clock('main', main, 1)).toBe(400)
})

test('an order is accepted with its main operator, also with one who is chosen later', async () => {
  // Back to an order that is given out and that nobody has answered.
  Object.assign(plan, { planStatus: '1' })
  Object.assign(main, { status: '0' })
  Object.assign(second, { status: '0' })
  // An answer belongs to the worker of the assignment; a colleague cannot give it, not even the
  // main operator.
  expect((await answer('main', second, 1)).code).toBe(400)
  await answer('second', second, 1)
  // The yes of the second worker alone leaves the order where it was.
  expect(plan.planStatus).toBe('1')
  await answer('main', main, 2)
  // A refusal is final for the worker: status is no longer '0', so the later yes is turned down.
  expect((await answer('main', main, 1)).message).toBe('您已答复该派工单')
  // The second worker has accepted before, so the order moves on at the moment of becoming main
  // operator, without another answer.
  await post('manager', 'PlanPerson/update', { id: second.id, isMain: true })
  expect([plan.planStatus, main.isMain, second.isMain]).toEqual(['2', false, true])
})

test('who begins to work has accepted, and who has refused answers again only when asked again', async () => {
  // The sign-in turns '0' into '1', which is why the refusal after it comes too late.
  second.status = '0'
  expect(await clock('second', second, 1)).toBe(200)
  expect((await answer('second', second, 2)).message).toBe('您已答复该派工单')
  // The seeded sign-in has to be cleared too, or signing in would be refused as a repeat.
  Object.assign(main, { status: '0', clockInStatus: 0 })
  plan.planStatus = '1'
  await clock('main', main, 1)
  expect(plan.planStatus).toBe('2')

  // Once more unanswered and signed out, this time to refuse.
  Object.assign(main, { status: '0', clockInStatus: 0 })
  await answer('main', main, 2)
  const { prjId: prjInfoId, id: planId } = plan
  const { userId } = main
  // The membership is looked up before it is deleted, because its identity is needed to join again
  // in the same role.
  const role = platform.store.teamMembers.find({ prjInfoId, userId })!
  await platform.callAs(phones.manager, 'POST api/v2/ProjectTeam/DeleteUser', { id: role.teamId })
  const people = { prjInfoId, identity: role.identity, personList: [{ userId }] }
  await platform.callAs(phones.manager, 'POST api/v2/ProjectTeam/AddListUser', people)
  // Leaving the team and joining it again does not reopen an order that was refused.
  expect(main.status).toBe('2')

  // Adding the same person to the order is what asks again: the old assignment goes back to '0',
  // and is still that of the main operator.
  await post('manager', 'PlanPerson/add', { planPersonBase: [{ planId, userId }] })
  expect(main).toMatchObject({ status: '0', isMain: true })
  // Being asked again also brings the message of a new order.
  expect(platform.store.messages.list({ userId }).at(-1)!.noticeTitle).toBe('新派工单')
})

test('who joins an order whose main operator has refused it moves it on, and who has refused never does', async () => {
  const { epoxyPlanPersons } = platform.store
  const { userId } = second
  // Takes the second worker off the order, to have the same person join it afresh.
  epoxyPlanPersons.remove(second.id)
  Object.assign(plan, { planStatus: '1' })
  main.status = '2'
  // No isMain is sent. The main operator has refused, so the one who joins takes over.
  await post('manager', 'PlanPerson/add', { planPersonBase: [{ planId: plan.id, userId }] })
  const joined = epoxyPlanPersons.find({ planId: plan.id, userId })!
  // Who has refused cannot be made main operator again by the manager.
  expect((await post('manager', 'PlanPerson/update', { id: main.id, isMain: true })).code).toBe(400)
  await answer('second', joined, 1)
  plan.beginExamineStatus = 3
  // Succeeds only if the newcomer to the order is its main operator and the yes has moved it from
  // 1 to 2.
  expect(await step('second', 3)).toBeNull()
})

test('a new order shows once it is saved, with one main operator among its workers', async () => {
  const { prjId } = plan
  // This already stores the order, as a draft with a code of its own.
  const { result: draft } = await post<EpoxyPlanDetail>('manager', 'Plan/initializePlan', { id: prjId })
  // Looks as a worker of the project, with a page large enough that a missing order is not just on
  // the next one.
  const listed = async () =>
    (await post<PageResult<EpoxyPlan>>('second', 'Plan/page', { prjId, pageSize: 999 })).result.items.some(
      ({ id }) => id === draft.id,
    )
  expect(draft).toMatchObject({ jurType: '1', planCode: expect.stringMatching(/^PG\d{10}$/) })
  const add = (userId: string, isMain?: boolean) =>
    post('manager', 'PlanPerson/add', { planPersonBase: [{ planId: draft.id, userId, isMain }] })
  expect((await add(platform.store.users.find({ phone: phones.newcomer })!.id)).message).toBe(
    '只能选择项目成员',
  )
  // The first to be added becomes main operator unasked. The second takes this over by isMain, and
  // adding the same person again makes neither a second assignment nor a change, which leaves
  // false and true.
  await add(second.userId)
  await add(main.userId, true)
  await add(main.userId)
  expect(platform.store.epoxyPlanPersons.list({ planId: draft.id }).map(({ isMain }) => isMain)).toEqual([
    false,
    true,
  ])
  expect(await listed()).toBe(false)
  // The end lies one day before the start. Below, the same day for both is accepted.
  const order = { id: draft.id, equipment: 3, planStartTime: '2026-03-05', planEndTime: '2026-03-04' }
  expect((await post('manager', 'Plan/update', order)).message).toBe('开始时间不能大于结束时间')
  // The dates are right here, so it is the missing right to manage that refuses the second worker.
  expect((await post('second', 'Plan/update', { ...order, planEndTime: '2026-03-05' })).code).toBe(400)
  // Counts start at 1, so both 0 and a negative number are refused, and the order stays a draft.
  for (const count of [{ equipmentCount: -5 }, { estimatedAnnual: 0 }])
    expect((await post('manager', 'Plan/update', { id: draft.id, ...count })).code).toBe(400)
  await post('manager', 'Plan/update', { ...order, planEndTime: '2026-03-05' })
  expect(await listed()).toBe(true)
})

test('nothing is deleted that holds clocked hours', async () => {
  const remove = async (action: string, id: string) =>
    (await post('manager', `${action}/delete`, { id })).message
  // The main operator has clock records as well, but the rule about the main operator comes first.
  expect(await remove('PlanPerson', main.id)).toBe('主操执行人员不能删除')
  expect(await remove('PlanPerson', second.id)).toBe('该执行人员已有打卡记录，不能删除')
  expect(await remove('Plan', plan.id)).toBe('派工单已有打卡记录，不能删除')
  // This order has two workers who accepted and never clocked, so it goes, together with their
  // assignments.
  const { id: planId } = platform.store.epoxyPlans.find({ equipment: '9' })!
  expect(await remove('Plan', planId)).toBeNull()
  expect(platform.store.epoxyPlanPersons.list({ planId })).toEqual([])
})

test('sign-ins and sign-outs take turns, and their hours add up', async () => {
  const { epoxyClockLogs, epoxyProjects } = platform.store
  // Removes the seeded records of all workers, so that the sums below come from this test alone.
  for (const { id } of epoxyClockLogs.list()) epoxyClockLogs.remove(id)
  Object.assign(second, { clockInStatus: 0 })
  // A sign-out needs a sign-in before it, and nobody can clock on the assignment of a colleague.
  expect(await clock('second', second, 2)).toBe(400)
  expect(await clock('main', second, 1)).toBe(400)
  // Leaves a finished stay and an open one, so a further sign-in is refused.
  for (const type of [1, 2, 1] as const) expect(await clock('second', second, type)).toBe(200)
  expect(await clock('second', second, 1)).toBe(400)
  // The first two records are the finished stay. From 08:00 to 16:15 is 8 hours and 15 minutes,
  // hence 8.25; the open stay adds nothing.
  const [first, last] = epoxyClockLogs.list({ planPersonId: second.id })
  Object.assign(first!, { operateTime: '2026-03-05 08:00:00' })
  Object.assign(last!, { operateTime: '2026-03-05 16:15:00' })

  // Three records with two on a page leave a next page, while the sum still covers all three.
  const records = await post<EpoxyPersonLog>('second', 'PlanPersonLog/page', {
    planPersonId: second.id,
    pageSize: 2,
  })
  expect(records.result).toMatchObject({ manHourSum: 8.25, hasNextPages: true })
  // The newest record comes first, which is the sign-in that is still open.
  expect(records.result.personLogOut!.items[0]).toMatchObject({ operateType: 1, planStatus: '5' })
  const hours = await post<PageResult<EpoxyPersonHours>>('manager', 'PlanPersonLog/personLogList', {
    prjId: plan.prjId,
  })
  // The main operator has no records left, so there is one row.
  expect(hours.result.items).toMatchObject([{ userId: second.userId, manHourSum: 8.25 }])

  // In a stopped project even a sign-out is refused, which is why stopping it has to sign people
  // out.
  epoxyProjects.get(plan.prjId).prjStatus = '4'
  expect(await clock('second', second, 2)).toBe(400)
})

test('who is at work as the project stops is signed out, and the hours count', async () => {
  const { epoxyClockLogs } = platform.store
  const hours = async () =>
    (await post<EpoxyPersonLog>('main', 'PlanPersonLog/page', { planPersonId: main.id })).result.manHourSum
  // The stay that is still running counts nothing yet.
  const before = await hours()
  await post('manager', 'PrjInfo/updatePrjStatus', { prjId: plan.prjId, prjStatus: 4, suspendRemark: '台风' })
  // The main operator is signed out by the stop; the second worker was out already and stays so.
  expect([main.clockInStatus, second.clockInStatus]).toEqual([2, 2])
  expect(epoxyClockLogs.list({ planPersonId: main.id }).at(-1)).toMatchObject({ operateType: 2 })
  // The seed signed the main operator in two hours ago, so about 2 hours are added. The comparison
  // leaves room for the time the test itself takes.
  expect(await hours()).toBeCloseTo(before + 2, 1)
})

test('a worker finds an order in the tab of its state, by its kind and by its years', async () => {
  // Tells whether the assignment of the main operator is in the answer, whatever else is listed.
  const list = async (query: object) => {
    const { result } = await post<EpoxyWorkOrderOverview>('main', 'PlanPerson/epoxyPlanList', query)
    return result.sugarPagedList.items.map(({ id }) => id).includes(main.id)
  }
  const tabs = async () => Promise.all([0, 1, 2, 3].map((planPersonStatus) => list({ planPersonStatus })))
  // Each step expects the order in exactly one tab. Here it is under way and its worker signed in,
  // which is tab 3.
  expect(await tabs()).toEqual([false, false, false, true])
  Object.assign(plan, { planStatus: '4' })
  expect(await tabs()).toEqual([false, true, false, false])
  // Moves the order to the finished tab, with a day near the end of 2025 for the years below.
  Object.assign(plan, { ...allDone, planStatus: '7', finishTime: '2025-12-30 17:00:00' })
  expect(await tabs()).toEqual([false, false, true, false])

  // The planStatus of this query has codes of its own: [1] finds the order although its planStatus
  // is '7'.
  const finished = { planPersonStatus: 2, planStatus: [1], constructionType: 2 }
  // Both years are included, so 2025 to 2025 finds an order finished on 30 December 2025.
  expect(await list({ ...finished, deliveryStateTime: '2025', deliveryEndTime: '2025' })).toBe(true)
  expect(await list({ ...finished, deliveryStateTime: '2026' })).toBe(false)
  expect(await list({ ...finished, constructionType: 1 })).toBe(false)
  expect(await list({ ...finished, planStatus: [2] })).toBe(false)
})

test('who has left the team while at work still finds contacts and places, and signs out', async () => {
  const { teamMembers, epoxyConfigurations } = platform.store
  const { prjId } = plan
  Object.assign(epoxyConfigurations.find({ prjId })!, { prjOpenStatus: 2 })
  // Removes the worker from the team in the store itself, while the sign-in goes on.
  for (const { teamId } of teamMembers.list({ prjInfoId: prjId, userId: main.userId }))
    teamMembers.remove(teamId)
  // The calls run one after the other: both reads happen while the worker is still signed in, and
  // the project is asked for after the sign-out.
  const codes = [
    (await post('main', 'PrjContacts/page', { commonId: plan.id })).code,
    (await post('main', 'PrjClockRange/page', { prjId })).code,
    await clock('main', main, 2),
    (await post('main', 'PrjInfo/prjInfo', { id: prjId })).code,
  ]
  expect(codes).toEqual([200, 200, 200, 400])
})

test('strangers see nothing of an order', async () => {
  // Everybody reads the assignment of the main operator, so isMain is true in the answer even for
  // the second worker.
  const read = (who: Who) => post<EpoxyWorkOrder>(who, 'PlanPerson/epoxyPlanInfo', { id: main.id })
  expect((await read('second')).result).toMatchObject({
    planCode: plan.planCode,
    orderStatus: '3',
    isMain: true,
  })
  expect((await read('newcomer')).code).toBe(400)
  expect((await post('newcomer', 'Plan/page', { prjId: plan.prjId })).code).toBe(400)
})
