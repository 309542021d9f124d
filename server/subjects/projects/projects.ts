/*
 * Answers the calls that list projects and tell a user's part in one. The list starts from what
 * projectsOf lets the user see, is narrowed by the query, sorted and cut to a page, and only then
 * gets the managers' names. The role calls rest on rolesOf, so a yes or no agrees with the roles
 * that GetUserPrjRole returns. Nothing here changes the store.
 */
import type { PageResult } from '@/core/records'
import type { PrjListItem, PrjListQuery } from '@/features/projects/records'
import type { UserPrjRole } from '@/features/team/records'
import { dateFromNow, isWithin, latestBy } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import type { TeamRole } from '../team/tables'
import { all, managers, projectsOf, rolesOf, siteManagers } from './rights'
import type { Project } from './tables'

export const projects: Calls = ({ on, store }) => {
  on<Partial<PrjListQuery>>('POST api/Project/PrjList', ({ body, user }): PageResult<PrjListItem> => {
    const managerOf = managerNames(store)
    // Rights are applied first, so no filter in the query can bring in a project that the user may
    // not see. The same managerOf serves the search and the rows, so a search matches the name
    // that is shown.
    const found = projectsOf(store, user, body.prjOwnership).filter(toTest(body, managerOf))
    // Sorted before the page is cut, so that the order runs across the pages and not just within
    // one.
    const page = paged(found.toSorted(latestBy('createTime')), body)
    return {
      ...page,
      items: page.items.map((project) => ({ ...project, prjManagerName: managerOf(project) })),
    }
  })

  on<{ prjInfoId: string }>('POST api/Project/GetUserPrjRole', ({ body, user }) =>
    rolesOf(store, user, body.prjInfoId),
  )

  // One matching role is enough. The '999' that rolesOf gives to the creator is in neither list,
  // so having set up a project does not make a user its manager here. A user without roles gets
  // false, not a refusal as from checkRole.
  const has = (roles: UserPrjRole[], user: User, id: string) =>
    rolesOf(store, user, id).some((role) => roles.includes(role))
  on<{ prjInfoId: string }>('POST api/Project/JudgeIsManager', ({ body, user }) =>
    has(managers, user, body.prjInfoId),
  )
  on<{ prjInfoId: string }>('POST api/ConstructionPlan/PlanManager', ({ body, user }) =>
    has(siteManagers, user, body.prjInfoId),
  )
  // Some pages ask the one role of the server, some the other.
  for (const path of ['POST', 'POST PROC'] as const)
    on<{ id: string }>(`${path} api/qel_Epoxy_PrjInfo/judgeIsManager`, ({ body, user }) =>
      has(managers, user, body.id),
    )
}

const isManager = ({ identity }: TeamRole) => managers.includes(identity)

/** Tells who manages a project. */
export function managerNames(store: Store) {
  // Read once, so that a long list needs no search of the team for each project. With several
  // managers in a project, the last one listed wins, since a later pair replaces an earlier one in
  // the Map.
  const found = new Map(store.teamMembers.list(isManager).map(({ prjInfoId, userId }) => [prjInfoId, userId]))
  return ({ prjInfoId }: Pick<Project, 'prjInfoId'>) => {
    const userId = found.get(prjInfoId)
    return userId ? store.users.get(userId).name : ''
  }
}

function toTest(query: Partial<PrjListQuery>, managerOf: (project: Project) => string) {
  const isOfKinds = toKindTest(query.elseStatus)
  // A missing or empty status becomes 999, which lets every status through. The text '0' counts as
  // filled, so it finds just the projects of status 0.
  const status = String(query.prjStatus || all)
  return (project: Project) =>
    (status === String(all) || status === project.prjStatus) &&
    isChosen(project.prjType, query.prjType) &&
    isChosen(toFilterCode(project.fullInvoiceStatus), query.invoiceStatus) &&
    isChosen(toFilterCode(project.fullReturnStatus), query.settlesStatus) &&
    isOfKinds(project) &&
    isWithin(project.createTime, query.searchBeginTime, query.searchEndTime) &&
    isWithin(project.actBeginTime, query.beginActBeginTime, query.endActBeginTime) &&
    isWithin(project.actFinishTime, query.beginActFinishTime, query.endActFinishTime) &&
    isWithin(project.actDeliverTime, query.beginActDeliverTime, query.endActDeliverTime) &&
    hasText(
      [project.prjCode, project.prjName, managerOf(project), project.serviceOwner, project.service],
      query.searchValue,
    )
}

/** The dictionaries "A1004" and "A1005" count from nothing to all, records the other way. */
const toFilterCode = (status: 0 | 1 | 2) => String(2 - status)

/** By the codes of dictionary "A1006", of which one has to hold. */
function toKindTest(codes: string[] = []) {
  // Worked out once, so that all projects are measured against the same day. A delivered project,
  // or one of status 6 or 9, is never of kind '2', however old its planned day. A kind that does
  // not hold stands as false in the list and matches no code; without codes every project passes.
  const yesterday = dateFromNow(-1)
  return ({ isAfterSale, prjStatus, planDeliverTime, actDeliverTime }: Project) => {
    const isOpen = !actDeliverTime && !['6', '9'].includes(prjStatus)
    const kinds = [isAfterSale === 0 && '1', isOpen && isWithin(planDeliverTime, '', yesterday) && '2']
    return !codes.length || codes.some((code) => kinds.includes(String(code)))
  }
}
