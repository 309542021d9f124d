/*
 * Answers how many approvals with `applyStatus` 0 name the caller as approver.
 */
import type { Subject } from './subject'

export const approvals: Subject = ({ on, store }) => {
  on(
    'POST api/WorkFlowInstance/GetBacklogStatus',
    ({ user }) => store.approvals.list({ approverId: user.id, applyStatus: 0 }).length,
  )
}
