import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { managedProject, seenProject, siteManagers } from '../projects/rights'

/** Gives a task to everybody who may see its project, and to its executors also after they have left. */
export function seenPlan(store: Store, user: User, planId: string) {
  const plan = store.plans.get(planId)
  const own = store.workOrders.find({ planId: plan.planId, userId: user.id })
  if (!own) seenProject(store, user, plan.prjInfoId)
  return plan
}

/** Gives a task of a project whose work the user manages. */
export function managedPlan(store: Store, user: User, planId: string) {
  const plan = store.plans.get(planId)
  managedProject(store, user, plan.prjInfoId, siteManagers)
  return plan
}

/** Gives the measurements of a group, or all of a task, whose project the user may see. */
export function seenParts(store: Store, user: User, { gathereId, planId = '' }: PartsQuery) {
  seenPlan(store, user, gathereId ? store.gatherGroups.get(gathereId).planId : planId)
  return store.gatherParts.list(gathereId ? { gathereId } : { planId })
}

export interface PartsQuery {
  gathereId?: string
  planId?: string
}
