import type { PayTerms } from '@/features/team/records'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { nameOf } from './members'
import { contentOf } from './payTerms'
import type { TeamRole } from './tables'

/** Gives a role new pay, which its member has to agree to. */
export function setPay(store: Store, user: User, role: TeamRole, terms: Partial<PayTerms>) {
  const { teamId, prjInfoId, userId, identity, shareStatus } = role
  const change = `${nameOf(identity)}计薪方式${shareStatus ? '改为' : '设置为'}`
  // Nobody has to be asked about what they set for themselves.
  const paid = store.teamMembers.change(teamId, { ...terms, shareStatus: userId === user.id ? 2 : 1 })
  store.payLog.add({ prjInfoId, userId, remark: `${change}“${contentOf(paid).replaceAll('|', '，')}”` })
}
