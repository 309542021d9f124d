/*
 * Answers how many undecided applications are listed under the user as `approverId`.
 */
import type { Calls } from '../../core/subject'

export const approvals: Calls = ({ on, store }) => {
  on(
    'POST api/WorkFlowInstance/GetBacklogStatus',
    ({ user }) => store.approvals.list({ approverId: user.id, applyStatus: 0 }).length,
  )
}
