/*
 * Answers the project list with a page of items and counts by status. Projects the user may see
 * are narrowed by the query, then counted, and only then filtered by the status asked for, so the
 * counts do not move when another status is picked. Items are built for the finished page alone,
 * which keeps the lookups of names and roles to those shown.
 */
import type { EpoxyPrjListItem, EpoxyPrjQuery } from '@/features/epoxy-projects/records'
import { daysBetween, latestBy, timeText } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { all, epoxyProjectsOf } from '../projects/rights'
import { nameOf } from '../team/members'
import type { EpoxyProject } from './tables'

/** Asks for projects whatever their status. */
const anyStatus = 99
const terminated = '5'

export const projectList: Calls = ({ on, store }) => {
  on<Partial<EpoxyPrjQuery> & PageQuery>('POST PROC api/qel_Epoxy_PrjInfo/page', ({ body, user }) => {
    // An ownership that is missing, empty or 0 means the same as all, and no role is then passed
    // on to narrow the projects.
    const ownership = Number(body.prjOwnership || all)
    const visible = epoxyProjectsOf(store, user, ownership === all ? undefined : [ownership])
    const found = visible.filter((project) => isAskedFor(project, body))
    const count = (status: string) => found.filter(({ prjStatus }) => prjStatus === status).length
    // A status of 0 also falls back to anyStatus, so it cannot be used to ask for a status of its
    // own.
    const status = Number(body.prjStatus || anyStatus)
    const listed = found.filter(({ prjStatus }) => status === anyStatus || Number(prjStatus) === status)
    const page = paged(listed.toSorted(latestBy('createTime')), body)
    return {
      prjCount: found.length,
      buildCount: count('1'),
      underConCount: count('2'),
      achieveCount: count('3'),
      prjInfoSqlSugarPagedList: { ...page, items: page.items.map((project) => toItem(store, user, project)) },
    }
  })
}

function isAskedFor(project: EpoxyProject, query: Partial<EpoxyPrjQuery>) {
  const { prjCode, prjName, ownerCompany, worksArea, prjStatus, constructionType, createTime } = project
  const { termination, stateTime, endTime } = query
  const year = Number(createTime.slice(0, 4))
  // A termination of 0 is a real filter: it leaves out projects at '5', while 1 keeps just those.
  // Missing or null filters nothing. Both year limits are inclusive, so 2025 to 2025 finds all of
  // that year.
  return (
    (!isGiven(termination) || !!Number(termination) === (prjStatus === terminated)) &&
    (!query.constructionType || Number(query.constructionType) === constructionType) &&
    (!stateTime || year >= Number(stateTime)) &&
    (!endTime || year <= Number(endTime)) &&
    hasText([prjCode, prjName, ownerCompany, worksArea], query.searchValue)
  )
}

const isGiven = (value: unknown) => value !== undefined && value !== null

/**
 * The roles in prjAdmin are those of the asking user, so the list is empty for somebody outside
 * the team.
 */
const toItem = (store: Store, { id: userId }: User, project: EpoxyProject): EpoxyPrjListItem => ({
  ...project,
  createByName: store.users.find({ id: project.createBy })?.name ?? '',
  prjAdmin: store.teamMembers.list({ prjInfoId: project.id, userId }).map(({ identity }) => nameOf(identity)),
  residueDay: daysLeft(project),
})

/** How many days there are until a project has to be delivered; none once nobody works on it any more. */
export function daysLeft({
  prjStatus,
  planDeliverTime,
}: Pick<EpoxyProject, 'prjStatus' | 'planDeliverTime'>) {
  // A result of 0 can mean due today, no delivery date, or status '3' or '5'. Overdue projects
  // give a negative number, such as -3 for three days late.
  if (!planDeliverTime || ['3', terminated].includes(prjStatus)) return 0
  return daysBetween(timeText(), planDeliverTime)
}
