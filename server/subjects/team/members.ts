import type { Identity, PrjManager } from '@/features/team/records'
import type { Store } from '../../core/store'
import { timeText } from '../../core/dates'
import { Refusal } from '../../core/subject'
import type { StoreAndTell } from '../messages/tellNews'
import { codeTables } from '../system/codeTables'
import { closeOrders, reopenOrders } from './openOrders'
import type { TeamGroup, TeamRole } from './tables'

/** The people in the team of a project of either kind, each with all their roles. */
export function membersOf(store: Store, prjInfoId: string): PrjManager[] {
  const roles = new Map<string, TeamRole[]>()
  for (const role of store.teamMembers.list({ prjInfoId }))
    roles.set(role.userId, [...(roles.get(role.userId) ?? []), role])
  return [...roles.values()].map((rolesOfUser) => toMember(store, rolesOfUser))
}

function toMember(store: Store, roles: TeamRole[]): PrjManager {
  const [{ teamId, prjInfoId, userId, source }] = roles as [TeamRole]
  const { name, account, phone, head, corpId } = store.users.get(userId)
  const identities = roles.map(({ identity }) => identity)
  return {
    managerId: teamId,
    prjInfoId,
    userId,
    userName: name,
    account,
    phone,
    headPath: head,
    corpName: store.companies.find({ corpId })?.corpName,
    identityId: identities.join('|'),
    identityName: identities.map(nameOf).join('|'),
    sourceCode: source,
    source: source ? '派工' : '招工',
    calcMoneyType: (roles.find(({ identity }) => identity === '3') ?? roles[0])?.calcType,
  }
}

export const nameOf = (identity: Identity) =>
  codeTables.A007?.find(({ code }) => code === identity)?.value ?? ''

/** Gives a user a role in a project, once. Who comes back goes on as before. */
export function joinTeam(
  store: Store,
  prjInfoId: string,
  userId: string,
  identity: Identity,
  fields: Partial<TeamRole> = {},
) {
  const role = { prjInfoId, userId, identity }
  const held = store.teamMembers.find(role)
  if (held) return held
  if (!store.teamMembers.find({ prjInfoId, userId })) reopenOrders(store, prjInfoId, userId)
  const left = store.earlierRoles.list(role).at(-1)
  if (left) store.earlierRoles.remove(left.id)
  return store.teamMembers.add({ ...left, ...fields, ...role })
}

/** Takes a role from a user, who keeps what they have earned in it. Nobody works on without any role. */
export function leaveTeam({ store, tell }: StoreAndTell, role: TeamRole) {
  const { teamId, prjInfoId, userId } = role
  store.teamMembers.remove(teamId)
  store.earlierRoles.add({ ...role, until: timeText() })
  if (!store.teamMembers.find({ prjInfoId, userId })) closeOrders({ store, tell }, role)
}

/** Refuses to take the role of the manager from the only one who has it. */
export function checkManagerStays(store: Store, prjInfoId: string, userId: string) {
  if (store.teamMembers.list({ prjInfoId, identity: '1' }).every((role) => role.userId === userId))
    throw new Refusal('项目至少需要一名项目经理')
}

/** How a new project shares its profit until its managers change it. */
const firstGroups: Partial<TeamGroup>[] = [
  { identity: '1', calcType: 1, commonDecimal: 10 },
  { identity: '2', calcType: 1, commonDecimal: 15 },
  { identity: '3', calcType: 1, commonDecimal: 25 },
  { identity: '4', calcType: 2, commonDecimal: 2000 },
]

export function addTeamGroups(store: Store, prjInfoId: string) {
  for (const group of firstGroups) store.teamGroups.add({ ...group, prjInfoId })
}
