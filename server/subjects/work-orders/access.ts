import { underWay } from '@/features/work-orders/shared/orderMoves'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import { seenPlan } from '../plans/access'
import { rolesOf, siteManagers } from '../projects/rights'

/** Whether the user manages the work of a task's project. */
export const managesPlan = (store: Store, user: User, planId: string) =>
  rolesOf(store, user, store.plans.get(planId).prjInfoId).some((role) => siteManagers.includes(role))

/** Gives an order to everybody who may see its task. */
export function seenOrder(store: Store, user: User, workId: string) {
  const order = store.workOrders.get(workId)
  seenPlan(store, user, order.planId)
  return order
}

/** Gives a task to who works on it now, and to who manages the work. */
export function workedPlan(store: Store, user: User, planId: string) {
  const plan = store.plans.get(planId)
  const orders = store.workOrders.list({ planId, userId: user.id })
  if (managesPlan(store, user, planId)) return plan
  if (!orders.length) throw new Refusal('您不是该计划任务的执行人员')
  if (!orders.some(({ workStatus }) => underWay.includes(workStatus)))
    throw new Refusal('工单当前状态不能录入数据')
  return plan
}
