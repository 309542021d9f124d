import type { UserPrjRole } from '@/features/team/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'

/** Gives an ordinary project to a user who may see it. */
export function seenProject(store: Store, user: User, id: string) {
  const project = store.projects.get(id)
  const { prjInfoId, serviceId } = project
  const isOpen = store.projectConfigurations.find({ prjInfoId })?.prjOpen === 1
  if (!(isOpen && isOfCompany(user, serviceId))) checkRole(store, user, prjInfoId)
  return project
}

/** Gives an ordinary project to who manages it, or has another one of the roles. */
export function managedProject(store: Store, user: User, id: string, roles = managers) {
  checkRole(store, user, id, roles)
  return store.projects.get(id)
}

export function seenEpoxyProject(store: Store, user: User, id: string) {
  const project = store.epoxyProjects.get(id)
  const isOpen = store.epoxyConfigurations.find({ prjId: project.id })?.prjOpenStatus === 1
  if (!(isOpen && isOfCompany(user, project.worksAreaId))) checkRole(store, user, project.id)
  return project
}

/** A project of either kind; undefined once it was removed. */
export const findProject = (store: Store, id: string) =>
  store.projects.find({ prjInfoId: id }) ?? store.epoxyProjects.find({ id })

/** Refuses users who may not see a project of either kind. */
export const checkSeen = (store: Store, user: User, id: string) =>
  store.epoxyProjects.find({ id }) ? seenEpoxyProject(store, user, id) : seenProject(store, user, id)

export function managedEpoxyProject(store: Store, user: User, id: string, roles = managers) {
  checkRole(store, user, id, roles)
  return store.epoxyProjects.get(id)
}

export const managers: UserPrjRole[] = ['1']
/** Who manages the work plans it, and says where people clock in. */
export const siteManagers: UserPrjRole[] = ['1', '2']

/** Refuses users without a role, or without one of these, in a project of either kind. */
export function checkRole(store: Store, user: User, prjInfoId: string, roles?: UserPrjRole[]) {
  const own = rolesOf(store, user, prjInfoId)
  if (!own.length) throw new Refusal('您没有查看该项目的权限')
  if (roles && !own.some((role) => roles.includes(role))) throw new Refusal('您没有管理该项目的权限')
}

/** The user's roles in a project of either kind. */
export function rolesOf(store: Store, { id: userId }: User, prjInfoId: string): UserPrjRole[] {
  const roles = store.teamMembers.list({ prjInfoId, userId }).map(({ identity }) => identity)
  return findProject(store, prjInfoId)?.createBy === userId ? [...roles, '999'] : roles
}

export const isOfCompany = ({ corpId }: User, companyId: string) => !!corpId && corpId === companyId

/** Asks for projects whatever their state, or whatever the user's part in them. */
export const all = 999

/** The ordinary projects that a user may see: all, or by one of the codes 1 managed, 2 taken part in, 3 open to the company. */
export function projectsOf(store: Store, user: User, ownership = all) {
  const partIn = partsOf(store, user)
  const open = new Set(store.projectConfigurations.list({ prjOpen: 1 }).map(({ prjInfoId }) => prjInfoId))
  const wanted = Number(ownership)

  return store.projects.list(({ prjInfoId, createBy, serviceId }) => {
    const { manages, takesPart } = partIn(prjInfoId, createBy)
    const isOpen = open.has(prjInfoId) && isOfCompany(user, serviceId)
    if (wanted === all) return manages || takesPart || isOpen
    return (wanted === 1 && manages) || (wanted === 2 && takesPart) || (wanted === 3 && isOpen)
  })
}

/** The epoxy projects in which a user has one of these parts: 1 manages it, 2 sees it as one of the company, 3 takes part in it. */
export function epoxyProjectsOf(store: Store, user: User, parts = [1, 2, 3]) {
  const partIn = partsOf(store, user)
  const open = new Set(store.epoxyConfigurations.list({ prjOpenStatus: 1 }).map(({ prjId }) => prjId))
  return store.epoxyProjects.list(({ id, createBy, worksAreaId }) => {
    const { manages, takesPart } = partIn(id, createBy)
    const isOpen = open.has(id) && isOfCompany(user, worksAreaId)
    const held: Record<number, boolean> = { 1: manages, 2: isOpen, 3: takesPart }
    return parts.some((part) => held[part])
  })
}

/** Tells a user's part in each project of a long list, of either kind. */
export function partsOf(store: Store, { id: userId }: User) {
  const own = store.teamMembers.list({ userId })
  const joined = new Set(own.map(({ prjInfoId }) => prjInfoId))
  const managed = new Set(
    own.filter(({ identity }) => managers.includes(identity)).map(({ prjInfoId }) => prjInfoId),
  )
  return (id: string, createBy: string) => {
    const manages = managed.has(id)
    return { manages, takesPart: !manages && (joined.has(id) || createBy === userId) }
  }
}
