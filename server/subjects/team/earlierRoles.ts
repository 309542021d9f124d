import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { EarlierRole, TeamRole } from './tables'

/** All roles that people had or have in a project, with the pay that held or holds, the earliest first. */
export const rolesEver = (store: Store, prjInfoId: string): EarlierRole[] => [
  ...store.earlierRoles.list((role) => role.prjInfoId === prjInfoId && !!role.until),
  ...store.teamMembers
    .list({ prjInfoId })
    .map((role) => heldPay(store, role) ?? { ...role, id: role.teamId, until: '' }),
]

/** Lets the pay of a role hold until its user agrees to what is new. */
export function holdPay(store: Store, role: TeamRole) {
  if (!heldPay(store, role)) store.earlierRoles.add(role)
}

/** Ends the pay that was held, if any, as the user has agreed to what is new or leaves. */
export function endHeldPay(store: Store, role: TeamRole) {
  const held = heldPay(store, role)
  return held && store.earlierRoles.change(held.id, { until: timeText() })
}

const heldPay = (store: Store, { prjInfoId, userId, identity }: TeamRole) =>
  store.earlierRoles.find({ prjInfoId, userId, identity, until: '' })
