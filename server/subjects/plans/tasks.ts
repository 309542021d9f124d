/*
 * Answers the calls that list, add, change, delete, reorder and show the tasks of a project. A
 * handler that gets an id first passes it to seenProject, seenPlan, managedProject or managedPlan
 * and goes on with the record that comes back. The state of a task isn't stored: planStatusOf
 * derives it from the orders at each read. plansOf defines the order of tasks for listing, moving
 * and adding, and addPlan also serves the import of templates.
 */
import type { PageResult } from '@/core/records'
import { isWorkedOn } from '@/features/plans/isWorkedOn'
import type { ConstructionPlan, PlanDetail, PlanListItem, PlanTaskCount } from '@/features/plans/records'
import { nextAfter } from '../../core/nextCode'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { log } from '../projects/log'
import { managedProject, seenProject, siteManagers } from '../projects/rights'
import { managedPlan, seenPlan } from './access'
import { toPlanUser } from './executors'
import { processSteps } from './processSteps'
import { planStatusOf } from './status'
import type { Plan } from './tables'

type PlanFields = Pick<
  Plan,
  | 'planId'
  | 'prjInfoId'
  | 'planName'
  | 'planDescribe'
  | 'planStartTime'
  | 'planEndTime'
  | 'isPhoneRequire'
  | 'isDataEntering'
>

export const tasks: Calls = ({ on, store, tell }) => {
  on('POST PROC api/qel_Pj_Tem_PlanProcess_Corp/appPlanProcess_CorpList', () => processSteps)

  on<PageQuery & { prjInfoId: string }>(
    'POST api/ConstructionPlan/PlanList',
    ({ body, user }): PageResult<PlanListItem> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      // The page is cut out before toListItem runs, because that searches several tables for each
      // task.
      const page = paged(plansOf(store, prjInfoId), body)
      return { ...page, items: page.items.map((plan) => toListItem(store, plan)) }
    },
  )

  on<PlanFields>('POST api/ConstructionPlan/PlanAdd', ({ body, user }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInfoId, siteManagers)
    // A missing name and one of spaces are both refused; the trimmed text serves only this test,
    // and the name is passed on as it came.
    if (!body.planName?.trim()) throw new Refusal('请选择工序任务')
    const { planId, planName } = addPlan(store, prjInfoId, body)
    log(store, user, prjInfoId, 'added', `新增计划任务“${planName}”`)
    return planId
  })

  on<PlanFields>('POST api/ConstructionPlan/PlanUpdate', ({ body, user }) => {
    const { planId, prjInfoId } = managedPlan(store, user, body.planId)
    // Only these fields are taken from the request, so an update can't move a task to another
    // project or change its code or its place.
    const { planName, planDescribe, planStartTime, planEndTime, isPhoneRequire, isDataEntering } = body
    // Unlike in PlanAdd, a missing name passes, since an update may leave it out; only a blank one
    // is refused.
    if (planName?.trim() === '') throw new Refusal('请输入任务名称')
    const changed = store.plans.change(planId, {
      planName,
      planDescribe,
      planStartTime,
      planEndTime,
      isPhoneRequire,
      isDataEntering,
    })
    log(store, user, prjInfoId, 'changed', `修改计划任务“${changed.planName}”`)
  })

  on<{ planId: string }>('POST api/WorkOrder/DeleteConstructionPlan', ({ body, user }) => {
    const { planId, planName, prjInfoId } = managedPlan(store, user, body.planId)
    const orders = store.workOrders.list({ planId })
    // Orders alone don't tell whether anything would be lost, because photos and texts can exist
    // without a sign-in; hasRecords looks for those.
    if (isWorkedOn(orders) || hasRecords(store, planId))
      throw new Refusal('该计划已有打卡或执行记录，不能删除')
    // Told before removePlan, which deletes these orders along with the task.
    for (const order of orders) tell('orderWithdrawn', order)
    removePlan(store, planId)
    log(store, user, prjInfoId, 'deleted', `删除计划任务“${planName}”`)
  })

  on<{ planIds: string[] }>('POST api/ConstructionPlan/MovePlanList', ({ body, user }) => {
    // The given tasks go to the front in the given order and the rest follow in their old one:
    // with A, B, C, D and the ids of C and A, the result is C, A, B, D. An empty list changes
    // nothing.
    const [first] = body.planIds
    if (!first) return
    const { prjInfoId } = managedPlan(store, user, first)
    const moved = body.planIds.map((id) => store.plans.get(id))
    // Rights were looked up for the first task only; they cover the others because all must belong
    // to the same project.
    if (moved.some((plan) => plan.prjInfoId !== prjInfoId)) throw new Refusal('计划任务不属于同一个项目')
    // includes compares objects, and the loop below writes sort straight into them, so both rely
    // on the store handing out its own records rather than copies. Numbering restarts at 0, which
    // also closes gaps left by deleted tasks.
    const others = plansOf(store, prjInfoId).filter((plan) => !moved.includes(plan))
    for (const [sort, plan] of [...moved, ...others].entries()) plan.sort = sort
  })

  on<{ planId: string }>('POST api/Project/PlanDetaile', ({ body, user }): PlanDetail => {
    const plan = seenPlan(store, user, body.planId)
    const { planId, prjInfoId } = plan
    const { prjCode, prjName } = store.projects.get(prjInfoId)
    const orders = store.workOrders.list({ planId })
    const planStatus = planStatusOf(orders)
    const pairs = store.clockPairs.list({ planId })
    const parts = store.serviceBoms.list({ planId })
    const items = store.gatherParts.list({ planId })
    // The earliest start and the latest end are found by sorting as text, which needs times whose
    // text order is their order in time. Without clock pairs the start is undefined, and an end is
    // given only once the status is 3. A part or measurement counts as complete when its text is
    // filled in: four parts with one maintDesc give 4 and 1.
    return {
      ...plan,
      planStatus,
      prjCode,
      prjName,
      beginExecutionTime: pairs.map(({ startTime }) => startTime).toSorted()[0],
      endExecutionTime:
        planStatus === 3
          ? pairs
              .map(({ endTime }) => endTime)
              .toSorted()
              .at(-1)
          : undefined,
      bomCount: parts.length,
      bomCompleteCount: parts.filter(({ maintDesc }) => maintDesc).length,
      askCount: items.length,
      askCompleteCount: items.filter(({ deteCtionContent }) => deteCtionContent).length,
    }
  })

  on<{ planId: string }>('POST api/Project/Get_PlanTaskCount', ({ body, user }): PlanTaskCount => {
    const { planId, prjInfoId, planName, planStartTime, planEndTime } = seenPlan(store, user, body.planId)
    // These are numbers of rows: one photo requirement with a requireCount of 3 counts as 1 here,
    // but as 3 in toListItem.
    return {
      planName,
      planStartTime,
      planEndTime,
      projectTime: store.projects.get(prjInfoId).createTime,
      planRequestCount: store.planRequires.list({ planId }).length,
      imageRequestCount: store.imgRequires.list({ planId }).length,
      partsRequestCount: store.serviceBoms.list({ planId }).length,
      gatherPartRequestCount: store.gatherParts.list({ planId }).length,
    }
  })

  on<PageQuery & { planId: string }>('POST api/ConstructionPlan/WorkRecordList', ({ body, user }) => {
    const { planId } = seenPlan(store, user, body.planId)
    // Reversed before paging, so the first page starts with the record added last.
    return paged(store.workRecords.list({ planId }).toReversed(), body)
  })
}

/** The tasks of a project in their order. */
export const plansOf = (store: Store, prjInfoId: string) =>
  store.plans.list({ prjInfoId }).toSorted((a, b) => a.sort - b.sort)

/** Adds a task behind the others of its project. */
export function addPlan(store: Store, prjInfoId: string, fields: Partial<Plan>) {
  const { prjCode } = store.projects.get(prjInfoId)
  const others = plansOf(store, prjInfoId)
  // Goes by the last number and not by how many there are: after 0, 1 and 3 comes 4, where the
  // count would give 3 again. The first task of a project gets -1 + 1 = 0.
  const sort = (others.at(-1)?.sort ?? -1) + 1
  const codes = store.plans.list({ prjInfoId }).map((plan) => plan.planCode)
  // The fields are spread first, so a project, code or sort among them can't replace the ones set
  // here.
  return store.plans.add({ ...fields, prjInfoId, planCode: nextAfter(prjCode, codes), sort })
}

function toListItem(store: Store, plan: Plan): PlanListItem {
  const { planId } = plan
  const orders = store.workOrders.list({ planId })
  const requirements = store.planRequires.list({ planId })
  // Counted for each requirement on its own: if 1 and 2 photos are asked for and three of the
  // first kind exist, the task has 1 of 3, not 3 of 3.
  const photos = store.imgRequires.list({ planId }).map(({ imgReqId, requireCount }) => {
    const taken = store.photos.list({ shownId: imgReqId, shows: 'imgRequires' }).length
    // Too many of one thing don't stand in for those of another.
    return { taken: Math.min(taken, requireCount), requireCount }
  })
  const planStatus: ConstructionPlan['planStatus'] = planStatusOf(orders)
  // 0 stands for yes in isFinish as it does in the status of a requirement, so workNumber counts
  // the requirements with status 0.
  return {
    ...plan,
    planStatus,
    isFinish: planStatus === 3 ? 0 : 1,
    workNumber: requirements.filter(({ status }) => status === 0).length,
    allWorkNumber: requirements.length,
    imgNumber: photos.reduce((sum, { taken }) => sum + taken, 0),
    allImgNumber: photos.reduce((sum, { requireCount }) => sum + requireCount, 0),
    userList: orders.map((order) => toPlanUser(store, order)),
  }
}

/** Whether somebody has photographed or written something for a task, which needs no sign-in. */
const hasRecords = (store: Store, planId: string) =>
  !!store.photos.find({ planId }) ||
  !!store.planRequires.find({ planId, status: 0 }) ||
  store.serviceBoms.list({ planId }).some(({ maintDesc }) => maintDesc) ||
  store.gatherParts.list({ planId }).some(({ deteCtionContent }) => deteCtionContent)

/** A task goes with its orders and all that was asked for in it. */
function removePlan(store: Store, planId: string) {
  // Each table is emptied of the rows with this planId before the task itself goes. Photos need no
  // step here, because the caller refuses to delete a task that has one.
  for (const { id } of store.workOrders.list({ planId })) store.workOrders.remove(id)
  for (const { requireId } of store.planRequires.list({ planId })) store.planRequires.remove(requireId)
  for (const { imgReqId } of store.imgRequires.list({ planId })) store.imgRequires.remove(imgReqId)
  for (const { gathereId } of store.gatherGroups.list({ planId })) store.gatherGroups.remove(gathereId)
  for (const { partId } of store.gatherParts.list({ planId })) store.gatherParts.remove(partId)
  for (const { id } of store.serviceBoms.list({ planId })) store.serviceBoms.remove(id)
  store.plans.remove(planId)
}
