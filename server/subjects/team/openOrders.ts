import { isOut } from '@/features/epoxy-orders/work-day/workDayRules'
import type { Store } from '../../core/store'
import { clockOut as clockOutOfEpoxy } from '../epoxy-orders/clocking'
import { closed, finished } from '../epoxy-orders/states'
import type { StoreAndTell } from '../messages/tellNews'
import { clockOut } from '../work-orders/clockOut'
import type { TeamRole } from './tables'

const hasLeft = '已离开项目团队'

/** Signs out who leaves a project of either kind, and closes what they have not finished there. */
export function closeOrders({ store, tell }: StoreAndTell, { prjInfoId, userId }: TeamRole) {
  for (const order of ordersOf(store, prjInfoId, userId)) {
    clockOut({ store, tell }, order, hasLeft)
    if (!['0', '4', '5'].includes(order.workStatus))
      store.workOrders.change(order.id, { workStatus: '5', returnReason: hasLeft })
  }
  for (const person of partsOf(store, prjInfoId, userId)) {
    clockOutOfEpoxy({ store, tell }, person, hasLeft)
    if (!isOut(person.status) && store.epoxyPlans.get(person.planId).planStatus !== finished)
      store.epoxyPlanPersons.change(person.id, { status: closed })
  }
}

/** Gives who comes back the orders that were closed for that: to go on with, or to accept where no work was done. */
export function reopenOrders(store: Store, prjInfoId: string, userId: string) {
  for (const { id, returnReason, clockStatus } of ordersOf(store, prjInfoId, userId))
    if (returnReason === hasLeft)
      store.workOrders.change(id, { workStatus: clockStatus ? '3' : '1', returnReason: '' })
  for (const { id, status, clockInStatus } of partsOf(store, prjInfoId, userId))
    if (status === closed) store.epoxyPlanPersons.change(id, { status: clockInStatus ? '1' : '0' })
}

const ordersOf = (store: Store, prjInfoId: string, userId: string) =>
  store.workOrders.list({ userId }).filter(({ planId }) => store.plans.get(planId).prjInfoId === prjInfoId)

const partsOf = (store: Store, prjId: string, userId: string) =>
  store.epoxyPlanPersons.list({ userId }).filter(({ planId }) => store.epoxyPlans.get(planId).prjId === prjId)
