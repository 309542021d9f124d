/*
 * Sets up the team of one project with pay at different stages: a worker whose latest change is
 * unanswered, a second worker who has agreed, and the managers. joinTeam creates the workers'
 * roles, while the construction manager's role has to be in the store already. The worker's
 * earlier pay goes into earlierRoles and payLog, so role, history and log must tell the same
 * story.
 */
import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { joinTeam } from './members'

/** In the project that is under way some people still have to agree to their pay. */
export function seed(store: Store, { constructionManager, worker, secondWorker }: People) {
  const { prjInfoId } = store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  const role = joinTeam(store, prjInfoId, worker.id, '3', {
    calcType: 5,
    hourPrice: 65,
    clockUnitPrice: 90,
    clockCost: 48,
    shareStatus: 1,
  })
  // The last change waits for the worker.
  for (const [hourPrice, until] of [
    [60, daysFromNow(-12, '09:30:00')],
    [65, ''],
  ] as const)
    store.earlierRoles.add({ ...role, calcType: 4, hourPrice, shareStatus: 2, until })
  // These remarks follow the amounts above: 60 from day -26, 65 from day -12, then the change of
  // day -2 that is still unanswered.
  for (const [days, remark] of [
    [-26, '计薪方式设置为“时薪”，时薪单价 60.00 元/工时'],
    [-12, '时薪单价由 60.00 元/工时改为 65.00 元/工时'],
    [-2, '计薪方式由“时薪”改为“时薪+就高计薪”'],
  ] as const)
    store.payLog.add({ prjInfoId, userId: worker.id, createTime: daysFromNow(days, '09:30:00'), remark })
  joinTeam(store, prjInfoId, secondWorker.id, '3', {
    source: 0,
    calcType: 2,
    fixedPrice: 6000,
    shareStatus: 2,
  })
  const { teamId } = store.teamMembers.find({ prjInfoId, userId: constructionManager.id })!
  store.teamMembers.change(teamId, { calcType: 1, shareRadio: 8, shareStatus: 1 })
  // Runs over the managers of all projects, not just this one.
  for (const { teamId: id } of store.teamMembers.list({ identity: '1' }))
    store.teamMembers.change(id, { calcType: 1, shareRadio: 10, shareStatus: 2 })
}
