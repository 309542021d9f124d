import { isOut, isResting } from '@/features/epoxy-orders/work-day/workDayRules'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import { managesEpoxyPlans } from '../epoxy-orders/access'

/** Gives an order to who manages the work, and to its workers. */
export function workedPlan(store: Store, user: User, id: string) {
  const plan = store.epoxyPlans.get(id)
  const person = store.epoxyPlanPersons.find({ planId: plan.id, userId: user.id })
  const isWorker = !!person && !isOut(person.status)
  if (!isWorker && !managesEpoxyPlans(store, user, plan.prjId)) throw new Refusal('您不是该派工单的执行人员')
  return plan
}

/** Gives an order to who may fill in its data: who manages the work, and its workers while it goes on. */
export function recordedPlan(store: Store, user: User, id: string) {
  const plan = workedPlan(store, user, id)
  if (isResting(plan.planStatus) && !managesEpoxyPlans(store, user, plan.prjId))
    throw new Refusal('派工单当前状态不能修改施工数据')
  return plan
}
