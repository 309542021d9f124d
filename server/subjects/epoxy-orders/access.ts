import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Platform } from '../../core/subject'
import type { User } from '../../core/tables'
import { removeArea } from '../iot/areas'
import { managedEpoxyProject, rolesOf, seenEpoxyProject, siteManagers } from '../projects/rights'

export const managesEpoxyPlans = (store: Store, user: User, prjId: string) =>
  rolesOf(store, user, prjId).some((role) => siteManagers.includes(role))

/** Gives a dispatch order to its workers, and to everybody who may see its project. */
export function seenEpoxyPlan(store: Store, user: User, id: string) {
  const plan = store.epoxyPlans.get(id)
  if (!store.epoxyPlanPersons.find({ planId: plan.id, userId: user.id }))
    seenEpoxyProject(store, user, plan.prjId)
  return plan
}

/** The user has an order in the project, be it from a time in its team. */
export const worksInEpoxyProject = (store: Store, user: User, prjId: string) =>
  assignmentsOf(store, user).some(({ plan }) => plan.prjId === prjId)

/** Gives a dispatch order to who manages the work of its project. */
export function managedEpoxyPlan(store: Store, user: User, id: string) {
  const plan = store.epoxyPlans.get(id)
  managedEpoxyProject(store, user, plan.prjId, siteManagers)
  return plan
}

export function ownAssignment(store: Store, user: User, id: string) {
  const person = store.epoxyPlanPersons.get(id)
  if (person.userId !== user.id) throw new Refusal('您不是该派工单的执行人员')
  return person
}

/** Gives an assignment to everybody who may see its order. */
export function seenAssignment(store: Store, user: User, id: string) {
  const person = store.epoxyPlanPersons.get(id)
  seenEpoxyPlan(store, user, person.planId)
  return person
}

/** The orders that a worker was given, with their projects. Those that are not saved yet are nobody's. */
export const assignmentsOf = (store: Store, { id: userId }: User) =>
  store.epoxyPlanPersons
    .list({ userId })
    .map((person) => {
      const plan = store.epoxyPlans.get(person.planId)
      return { person, plan, project: store.epoxyProjects.get(plan.prjId) }
    })
    .filter(({ plan }) => !plan.isDraft)

/** Takes a dispatch order back from its workers, and removes it with all that belongs to it. */
export function removeEpoxyPlan({ store, tell }: Platform, planId: string) {
  for (const person of store.epoxyPlanPersons.list({ planId })) {
    const { id: planPersonId } = person
    tell('epoxyOrderWithdrawn', person)
    for (const { id } of store.epoxyClockLogs.list({ planPersonId })) store.epoxyClockLogs.remove(id)
    store.epoxyPlanPersons.remove(planPersonId)
  }
  for (const { id } of store.iotAreas.list({ common_Type: 2, common_Id: planId })) removeArea(store, id)
  store.epoxyPlans.remove(planId)
}
