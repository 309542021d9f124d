/*
 * Shows work orders, singly and as a filtered list, and moves them from state to state. A status
 * change passes through allowedMove, which picks the matching entry of orderMoves or throws; after
 * that the row is changed, record writes the event down and tell passes on the news. Both views
 * are built on toListed, which joins an order with its task, project, executor and clock pairs,
 * and the detail adds how many parts and measurements are done. Clocking writes its events through
 * record too.
 */
import type { PageResult } from '@/core/records'
import type { WorkOrder as ListedOrder, WorkOrderDetail, WorkStatus } from '@/features/work-orders/records'
import { orderMoves } from '@/features/work-orders/shared/orderMoves'
import type { Move } from '@/features/work-orders/shared/orderMoves'
import { isWithin } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { log } from '../projects/log'
import { seenProject } from '../projects/rights'
import { checkIsWorkedOn } from '../projects/status'
import { agreementOf } from '../team/agreement'
import { managesPlan, seenOrder } from './access'
import { sumHours } from './hours'
import { sortOrders } from './orderSorts'
import type { WorkOrder } from './tables'

interface StatusChange {
  /**
   * Spelled as the app sends it: under another name the order would not be found.
   */
  workOrdeId: string
  status: number
  /** Each page has its own name for why. */
  reason?: string
  returnReason?: string
}

interface OrderQuery extends PageQuery {
  prjId: string
  planId?: string
  workStatus?: (string | number)[]
  /** A period that the planned days touch: "2026-3-5 0:0:0". */
  searchBeginTime?: string
  searchEndTime?: string
  workSort?: string
}

export const orders: Calls = ({ on, store, tell }) => {
  on<{ workId: string }>('POST api/WorkOrder/WorkDetail', ({ body, user }) =>
    toDetail(store, user, seenOrder(store, user, body.workId)),
  )

  // Some pages ask the one role of the server, some the other.
  for (const path of ['POST', 'POST PROC'] as const)
    on<OrderQuery>(`${path} api/WorkOrder/GetWorkOrderList`, ({ body, user }): PageResult<ListedOrder> => {
      const { prjInfoId } = seenProject(store, user, body.prjId)
      // With a planId both must match, so a task of another project gives no orders.
      const plans = store.plans.list({ prjInfoId, ...(body.planId && { planId: body.planId }) })
      // createTime is added by hand: toListed leaves it out, and sortOrders needs it for the codes
      // 3 and 4.
      const found = plans
        .flatMap(({ planId }) => store.workOrders.list({ planId }))
        .filter(({ workStatus }) => isChosen(workStatus, body.workStatus))
        .map((order) => ({ ...toListed(store, order), createTime: order.createTime }))
        .filter(({ planStartTime = '', planEndTime }) => {
          // A task counts when its days overlap the period: one from the 3rd to the 8th is found
          // by a search from the 5th to the 10th. Without a planned end the start is also the last
          // day.
          const lastDay = planEndTime || planStartTime
          const isOver = !isWithin(lastDay, dayOf(body.searchBeginTime))
          return !isOver && isWithin(planStartTime, undefined, dayOf(body.searchEndTime))
        })
        .filter(({ workContent, workOrderByName }) =>
          hasText([workContent, workOrderByName], body.searchValue),
        )
      // Sorted before paging. Code "6" is even, so sortOrders takes the field of 5, planStartTime,
      // and reverses the result; an empty code leaves the orders as found.
      return paged(sortOrders(found, body.workSort), body)
    })

  on<StatusChange>('POST api/WorkOrder/WorkOrderStatusUpdate', ({ body, user }) => {
    const order = store.workOrders.get(body.workOrdeId)
    const reason = (body.reason || body.returnReason || '').trim()
    const workStatus = String(body.status) as WorkStatus
    const move = allowedMove(store, user, order, workStatus, reason)
    // Read before the change, which alters this same row: afterwards the old state is gone. A move
    // without a reason also stores '' over an earlier returnReason.
    const isRefused = order.workStatus === '0'
    store.workOrders.change(order.id, { workStatus, returnReason: reason })
    record(store, user, order, move, { reason })
    if (workStatus === '0') tell('orderRefused', order)
    if (workStatus === '4') tell('orderFinished', order)
    // Who has refused it doesn't wait for it.
    if (!isRefused) tell('orderChanged', order)
  })
}

/**
 * "2026-3-5 0:0:0" gives "2026-3-5", and a missing time gives ''.
 */
const dayOf = (time = '') => time.split(' ')[0]

/** Gives the name of what brings an order to another state. */
function allowedMove(store: Store, user: User, order: WorkOrder, status: WorkStatus, reason: string) {
  const { planId, userId, workStatus, clockStatus } = order
  const isManager = managesPlan(store, user, planId)
  // Moves marked for the manager want the right to manage, the others want the order's own
  // executor, so a manager cannot accept an order for somebody else.
  const found = Object.entries<Move>(orderMoves).find(
    ([, { to, from, by }]) =>
      to === status && from.includes(workStatus) && (by === 'manager' ? isManager : userId === user.id),
  )
  if (!found) throw new Refusal('工单当前状态不能进行此操作')
  const [name, { needsReason, clock }] = found
  if (needsReason && !reason) throw new Refusal('请填写原因')
  if (clock && clock !== clockStatus) throw new Refusal('签出后才能完成工单')
  // Going to '3' by this call is a return to work, and the executor may have left the team since.
  // The first sign-in sets '3' in clocking and does not come through here.
  if (status === '3') {
    const { prjInfoId } = store.plans.get(planId)
    checkIsWorkedOn(store.projects.get(prjInfoId), '继续执行')
    if (!store.teamMembers.find({ prjInfoId, userId })) throw new Refusal('该人员已离开项目团队')
  }
  return name
}

/** Writes down what happened to an order, for its task and for the project. */
export function record(
  store: Store,
  user: User,
  { planId, userId }: WorkOrder,
  event: string,
  { kind = 'changed', reason }: { kind?: 'changed' | 'clocked'; reason?: string } = {},
) {
  const { prjInfoId, planName } = store.plans.get(planId)
  // With event E, executor N, task P and reason R the task's record reads E（N）：R and the project's
  // log E（N）“P”：R. The name is left out when executors act on their own orders.
  const owner = userId === user.id ? '' : `（${store.users.get(userId).name}）`
  const because = reason ? `：${reason}` : ''
  store.workRecords.add({ planId, recordContent: event + owner + because, userName: user.name })
  log(store, user, prjInfoId, kind, `${event}${owner}“${planName}”${because}`)
}

function toListed(store: Store, { id, workOrderCode, planId, userId, ...order }: WorkOrder): ListedOrder {
  const { prjInfoId, planName, planStartTime, planEndTime } = store.plans.get(planId)
  const { name, account } = store.users.get(userId)
  return {
    workId: id,
    workOrderCode,
    planId,
    prjInfoId,
    prjName: store.projects.get(prjInfoId).prjName,
    workContent: planName,
    workOrderBy: userId,
    workOrderByName: name,
    userAccount: account,
    workStatus: order.workStatus,
    returnReason: order.returnReason,
    clockStatus: order.clockStatus,
    clockTime: sumHours(store.clockPairs.list({ workOrderId: id })),
    planStartTime,
    planEndTime,
  }
}

function toDetail(store: Store, user: User, order: WorkOrder): WorkOrderDetail {
  const listed = toListed(store, order)
  const { planId, prjInfoId } = listed
  const project = store.projects.get(prjInfoId)
  const { name, phone } = store.users.get(order.createBy)
  const parts = store.serviceBoms.list({ planId })
  const items = store.gatherParts.list({ planId })
  // The membership of the person who looks, not of the executor; without one the status is 0.
  const pay = store.teamMembers.find({ prjInfoId, userId: user.id, identity: '3' })
  return {
    ...listed,
    prjCode: project.prjCode,
    buyerBillno: project.buyerBillno,
    serviceOwner: project.serviceOwner,
    serviceCompany: project.service,
    createOrderByName: name,
    createOrderByPhone: phone,
    personConfigStatus: pay?.shareStatus ?? 0,
    ...agreementOf(store, project),
    bomCount: parts.length,
    bomCompleteCount: parts.filter(({ maintDesc }) => maintDesc).length,
    askCount: items.length,
    askCompleteCount: items.filter(({ deteCtionContent }) => deteCtionContent).length,
  }
}
