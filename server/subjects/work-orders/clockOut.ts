import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { StoreAndTell } from '../messages/tellNews'
import { hoursBetween } from './hours'
import type { ClockPair, WorkOrder } from './tables'

/** Ends the work on an order, if somebody is at it. */
export function clockOut(
  { store, tell }: StoreAndTell,
  order: WorkOrder,
  reason: string,
  place: Partial<ClockPair> = { outRangeName: reason },
) {
  const { id: workOrderId } = order
  const pair = store.clockPairs.find({ workOrderId, endTime: '' })
  if (!pair) return
  const endTime = timeText()
  const clockTime = hoursBetween(pair.startTime, endTime)
  store.clockPairs.change(pair.id, { ...place, endTime, clockTime })
  store.workOrders.change(workOrderId, { clockStatus: 2 })
  tell('signedOut', { order, reason })
}

/** Refuses who is at work already, on an order of either kind: no hour is paid twice. */
export function checkIsFree(store: Store, userId: string) {
  const order = store.workOrders.find({ userId, clockStatus: 1 })
  const person = store.epoxyPlanPersons.find({ userId, clockInStatus: 1 })
  const name = order
    ? store.plans.get(order.planId).planName
    : person && store.epoxyPlans.get(person.planId).planCode
  if (name) throw new Refusal(`您已在工单“${name}”签入，请先签出`)
}
