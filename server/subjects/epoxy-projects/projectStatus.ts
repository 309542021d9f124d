/*
 * Moves an epoxy project from one status to another on request. The project comes through the
 * rights check, the wanted status is looked up among the actions offered for the current one, and
 * the action found decides whether the project is removed or changed in place. A change also works
 * out the reason and the begin and finish times that go with the new status.
 */
import { actionsOf } from '@/features/epoxy-projects/detail/projectActions'
import { timeText } from '../../core/dates'
import { Refusal } from '../../core/subject'
import type { Calls, Platform } from '../../core/subject'
import { removeEpoxyPlan } from '../epoxy-orders/access'
import { signOutAll } from '../epoxy-orders/clocking'
import { managedEpoxyProject } from '../projects/rights'
import type { EpoxyProject } from './tables'

export const projectStatus: Calls = (platform) => {
  const { on, store } = platform

  on<{ prjId: string; prjStatus: string | number; suspendRemark?: string }>(
    'POST PROC api/qel_Epoxy_PrjInfo/updatePrjStatus',
    ({ body, user }) => {
      const project = managedEpoxyProject(store, user, body.prjId)
      // The status may arrive as 2 or '2'; the comparisons below are strict and use strings.
      const prjStatus = String(body.prjStatus)
      const action = actionsOf(project.prjStatus).find((offered) => offered.prjStatus === prjStatus)
      if (!action) throw new Refusal('不能这样修改项目状态')
      if (action.deletes) return removeProject(platform, project.id)

      // An action that needs no reason stores '', which clears the one left by an earlier status.
      // A reason of blanks trims to '' and is refused.
      const suspendRemark = action.needsReason ? body.suspendRemark?.trim() : ''
      if (action.needsReason && !suspendRemark) throw new Refusal('请输入原因')
      if (prjStatus !== '2') signOutAll(platform, project.id)
      store.epoxyProjects.change(project.id, { prjStatus, suspendRemark, ...timesOf(project, prjStatus) })
    },
  )
}

function timesOf({ actBeginTime }: EpoxyProject, prjStatus: string): Partial<EpoxyProject> {
  if (prjStatus === '3') return { actFinishTime: timeText() }
  // Going back to '2' keeps the first begin time and clears the finish time; other statuses except
  // '3' leave both as they are.
  return prjStatus === '2' ? { actBeginTime: actBeginTime || timeText(), actFinishTime: '' } : {}
}

/** Takes a project out of the platform, with all that would look for it: its orders, those who have them, and its team. */
function removeProject(platform: Platform, prjId: string) {
  const { store } = platform
  for (const { id } of store.epoxyPlans.list({ prjId })) removeEpoxyPlan(platform, id)
  for (const { teamId } of store.teamMembers.list({ prjInfoId: prjId })) store.teamMembers.remove(teamId)
  for (const { id } of store.teamGroups.list({ prjInfoId: prjId })) store.teamGroups.remove(id)
  for (const { id } of store.epoxyContacts.list({ prjId })) store.epoxyContacts.remove(id)
  for (const { id } of store.epoxyConfigurations.list({ prjId })) store.epoxyConfigurations.remove(id)
  // The project goes last, after the rows that point to it by its id.
  store.epoxyProjects.remove(prjId)
}
