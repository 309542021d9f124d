import type { Store } from '../../core/store'
import type { EarlierRole, TeamRole } from './tables'

/** All roles that people had or have in a project, with the pay that held or holds, the earliest first. */
export const rolesEver = (store: Store, prjInfoId: string): EarlierRole[] =>
  [
    ...store.earlierRoles.list((role) => role.prjInfoId === prjInfoId && !!role.until),
    ...store.teamMembers.list({ prjInfoId }).map((role) => ({ ...role, id: role.teamId, until: '' })),
  ].map((role) => ({ ...role, ...(role.shareStatus === 1 && heldPay(store, role)), until: role.until }))

/** The pay that holds until the user agrees to what is new. */
export const heldPay = (store: Store, { prjInfoId, userId, identity }: Omit<TeamRole, 'teamId'>) =>
  store.earlierRoles.find({ prjInfoId, userId, identity, until: '' })
