import type { PrjListItem, PrjListQuery } from '@/features/projects/records'
import { daysFromNow, isWithin } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Project } from './tables'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { paged } from '../../core/subject'
import type { Calls } from '../../core/subject'

type ListedProject = Project & PrjListItem

const all = 999

export const projects: Calls = ({ on, store }) => {
  on<Partial<PrjListQuery>>('POST api/Project/PrjList', ({ body, user }) => {
    const found = projectsOf(store, user, body.prjOwnership)
      .map((project): ListedProject => ({ ...project, prjManagerName: managerOf(store, project) }))
      .filter((project) => isAskedFor(project, body))
      .toSorted((a, b) => b.createTime.localeCompare(a.createTime))
    return paged(found, body)
  })
}

/** The projects that a user may see. */
export const projectsOf = (store: Store, user: User, ownership = all) =>
  store.projects.list((project) => {
    const ties = tiesTo(store, user, project)
    return Number(ownership) === all ? Object.values(ties).includes(true) : !!ties[ownership]
  })

/** What lets the user see a project, by the code of the ownership. */
function tiesTo(store: Store, user: User, project: Project): Record<number, boolean> {
  const { prjInfoId, prjOpen, serviceId } = project
  const roles = store.teamMembers.list({ prjInfoId, userId: user.id }).map(({ identity }) => identity)
  const manages = roles.includes('1')
  return {
    1: manages,
    2: roles.length > 0 && !manages,
    3: prjOpen === 1 && !!user.corpId && serviceId === user.corpId,
  }
}

function managerOf(store: Store, { prjInfoId }: Project) {
  const manager = store.teamMembers.find({ prjInfoId, identity: '1' })
  return manager ? store.users.get(manager.userId).name : ''
}

function isAskedFor(project: ListedProject, query: Partial<PrjListQuery>) {
  const { prjCode, prjName, prjManagerName, serviceOwner, service } = project
  return (
    hasText([prjCode, prjName, prjManagerName, serviceOwner, service], query.searchValue) &&
    [String(all), project.prjStatus].includes(String(query.prjStatus || all)) &&
    isChosen(project.prjType, query.prjType) &&
    isChosen(project.invoiceStatus, query.invoiceStatus) &&
    isChosen(project.settlesStatus, query.settlesStatus) &&
    isOfKinds(project, query.elseStatus) &&
    isWithin(project.createTime, query.searchBeginTime, query.searchEndTime) &&
    isWithin(project.actBeginTime, query.beginActBeginTime, query.endActBeginTime) &&
    isWithin(project.actFinishTime, query.beginActFinishTime, query.endActFinishTime) &&
    isWithin(project.actDeliverTime, query.beginActDeliverTime, query.endActDeliverTime)
  )
}

/** By the codes of dictionary "A1006", of which one has to hold. */
function isOfKinds({ hasAfterSale, prjStatus, planDeliverTime, actDeliverTime }: Project, codes?: string[]) {
  const isOpen = !actDeliverTime && !['6', '9'].includes(prjStatus)
  const isOverdue = isOpen && isWithin(planDeliverTime, '', daysFromNow(-1).slice(0, 10))
  const kinds: Record<string, boolean> = { 1: hasAfterSale, 2: isOverdue }
  return !codes?.length || codes.some((code) => kinds[code])
}
