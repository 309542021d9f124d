/*
 * Offers the projects that a report may be about, shows what was done for one of them, and checks
 * who may name a project or read an entry. Ordinary and epoxy projects lie in two tables; here
 * they are brought to one shape, in which `projectType` 2 marks the ordinary and 1 the epoxy ones.
 * The caller's rights are asked for before a history or an entry is handed out.
 */
import type { PageResult } from '@/core/records'
import type { ProjectRow, ProjectStep, ReportProject } from '@/features/reports/records'
import { daysBetween, latestBy } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkSeen, epoxyProjectsOf, projectsOf, rolesOf } from '../projects/rights'
import { authorityOn } from './access'
import type { Entry } from './tables'

interface ProjectQuery extends PageQuery {
  /** The search text. */
  extra?: string
  /** "true": those open to the company instead of the user's own. */
  all?: string
}

/** Reports meet the projects that they are about, of both kinds. */
export const projects: Calls = ({ on, store }) => {
  on<ProjectQuery>('GET PROC api/common/project/:page', ({ body, user }): PageResult<ProjectRow> => {
    const found = candidates(store, user, body.all === 'true')
      .filter(({ projectCode, projectName }) => hasText([projectCode, projectName], body.extra))
      .toSorted(latestBy('createTime'))
    return paged(found, body)
  })

  on<{ code: string }>('GET PROC api/workreport/projectReport/:code', ({ body, user }): ProjectStep[] => {
    // An ordinary project with this code wins; the epoxy table is asked only when there is none.
    const id =
      store.projects.find({ prjCode: body.code })?.prjInfoId ??
      store.epoxyProjects.find({ prjCode: body.code })?.id
    if (!id) throw new Refusal('项目不存在')
    checkSeen(store, user, id)
    // Only work done (`detailType` 1) in submitted reports counts; plans and drafts stay out. Days
    // in ISO form sort as text, newest first, and the gaps below rely on that order.
    const found = store.reportEntries
      .list(
        ({ detailType, projects: named }) =>
          detailType === 1 && named.some(({ projectId }) => projectId === id),
      )
      .map((entry) => ({ entry, report: store.workReports.get(entry.reportId) }))
      .filter(({ report }) => report.submitTime)
      .toSorted((a, b) => b.report.reportDate.localeCompare(a.report.reportDate))
    // `days` is the gap to the next older step. With reports of 18 and 15 March, the first
    // compares the 15th with the 18th; the last has no older one and compares its own day with
    // itself, which gives 0.
    return found.map(({ entry, report }, place) => ({
      reportDetailId: entry.id,
      reportDate: `${report.reportDate} 00:00:00`,
      userName: store.users.get(report.userId).name,
      content: entry.content,
      days: daysBetween(found[place + 1]?.report.reportDate ?? report.reportDate, report.reportDate),
    }))
  })
}

function candidates(store: Store, user: User, isCompany: boolean) {
  // The two kinds number their ownerships differently: the company's are 3 here but 2 for epoxy,
  // the user's own 1 and 2 against 1 and 3.
  const ordinary = (isCompany ? [3] : [1, 2]).flatMap((ownership) => projectsOf(store, user, ownership))
  const epoxy = epoxyProjectsOf(store, user, isCompany ? [2] : [1, 3])
  return [
    ...ordinary.map(({ prjInfoId, prjCode, prjName, serviceOwner, createTime }) => ({
      projectId: prjInfoId,
      projectCode: prjCode,
      projectName: prjName,
      projectType: 2 as const,
      owner: serviceOwner,
      createTime,
    })),
    ...epoxy.map(({ id, prjCode, prjName, ownerCompany, createTime }) => ({
      projectId: id,
      projectCode: prjCode,
      projectName: prjName,
      projectType: 1 as const,
      owner: ownerCompany,
      createTime,
    })),
  ]
}

/** A project that the user may name in a report. */
export function linkedProject(store: Store, user: User, { projectId }: ReportProject): ReportProject {
  checkSeen(store, user, projectId)
  // Only `projectId` is taken from the caller. Name, code and type come from the store, so made-up
  // ones are dropped.
  const epoxy = store.epoxyProjects.find({ id: projectId })
  const { prjCode, prjName } = epoxy ?? store.projects.get(projectId)
  return { projectId, projectCode: prjCode, projectName: prjName, projectType: epoxy ? 1 : 2 }
}

/** An entry is read by its writer, by the reviewers and, once it is submitted, by the teams of its projects. */
export function seenEntry(store: Store, user: User, id: string): Entry {
  const entry = store.reportEntries.get(id)
  const report = store.workReports.get(entry.reportId)
  // A function, so that the teams are looked up only when the user is neither the writer nor a
  // reviewer.
  const isShared = () =>
    !!report.submitTime && entry.projects.some(({ projectId }) => rolesOf(store, user, projectId).length > 0)
  if (report.userId !== user.id && !authorityOn(store, report, user) && !isShared())
    throw new Refusal('您没有查看该汇报的权限')
  return entry
}
