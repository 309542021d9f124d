/*
 * Answers the calls that show a project's team and add or remove people. Reading needs the right
 * to see the project, and a caller without a role in it gets the groups with their amounts set to
 * zero. Changes are checked against the group concerned before joinTeam or leaveTeam does the
 * work. Groups come from teamGroups and their members from teamMembers; drafted pay takes the
 * place of the current pay when the caller names its configCode.
 */
import { sumMoney } from '@/core/money'
import type { TeamGroup, TeamMember, UserPrjRole } from '@/features/team/records'
import type { Store } from '../../core/store'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole, checkSeen, rolesOf } from '../projects/rights'
import { checkManagerStays, joinTeam, leaveTeam, nameOf } from './members'
import { termsOf } from './payTerms'
import { noPay } from './tables'
import type { TeamGroup as GroupRecord, TeamRole } from './tables'

/** The team of a project of either kind, role by role. */
export const teamGroups: Calls = ({ on, store, tell }) => {
  on<{ prjInfoId: string; configCode?: string }>(
    'POST api/v2/ProjectTeam/GetTeamList',
    ({ body, user }): TeamGroup[] => {
      const { prjInfoId, configCode } = body
      checkSeen(store, user, prjInfoId)
      const groups = store.teamGroups.list({ prjInfoId }).map((group) => toGroup(store, group, configCode))
      return rolesOf(store, user, prjInfoId).length ? groups : groups.map(withoutAmounts)
    },
  )

  on<{ prjInfoId: string; identity: TeamRole['identity']; personList: { userId: string }[] }>(
    'POST api/v2/ProjectTeam/AddListUser',
    ({ body, user }) => {
      const { prjInfoId, identity, personList } = body
      checkMayChange(store, user, prjInfoId, identity)
      // Everybody is looked up before the first one joins, so a lookup that throws leaves the team
      // as it was.
      const people = personList.map(({ userId }) => store.users.get(userId))
      for (const { id } of people) joinTeam(store, prjInfoId, id, identity)
    },
  )

  on<{ id: string }>('POST api/v2/ProjectTeam/DeleteUser', ({ body, user }) => {
    // The group is read from the stored role, because the right to remove somebody depends on it
    // and the body could name another.
    const role = store.teamMembers.get(body.id)
    const { prjInfoId, identity, userId } = role
    checkMayChange(store, user, prjInfoId, identity)
    if (identity === '1') checkManagerStays(store, prjInfoId, userId)
    leaveTeam({ store, tell }, role)
  })
}

/** Who manages a project changes its whole team; who manages the work there, the workers. */
function checkMayChange(store: Store, user: User, prjInfoId: string, identity: TeamRole['identity']) {
  // Role '2' is enough to change identity '3', the workers, and no other group.
  const roles: UserPrjRole[] = ['999', '1']
  checkRole(store, user, prjInfoId, identity === '3' ? [...roles, '2'] : roles)
}

/**
 * Adds up the members after drafts have been put in, so the residue already counts pay that was
 * not sent yet: with 15 to share, a draft that raises the only member from 8 to 12 turns a residue
 * of 7 into 3. Supervisors, identity '4', share an amount in yuan, hence fixedPrice in place of
 * shareRadio.
 */
function toGroup(store: Store, group: GroupRecord, configCode?: string): TeamGroup {
  const { prjInfoId, identity, status, calcType, commonDecimal } = group
  const perSonList = store.teamMembers
    .list({ prjInfoId, identity })
    .map((role) => toMember(store, role, configCode))
  const given = perSonList.map(({ shareRadio, fixedPrice }) => (identity === '4' ? fixedPrice : shareRadio))
  return {
    identity: Number(identity),
    identityName: nameOf(identity),
    status,
    calcType,
    commonDecimal,
    residue: sumMoney([commonDecimal, -sumMoney(given)]),
    perSonList,
  }
}

/** Colleagues who only see the project learn who works there and how they are paid, but not what they get. */
const withoutAmounts = (group: TeamGroup): TeamGroup => ({
  ...group,
  commonDecimal: 0,
  residue: 0,
  perSonList: group.perSonList.map((member) => ({ ...member, ...noPay, calcType: member.calcType })),
})

/** Shows the pay that is about to be sent under a code in place of the one that holds. */
function toMember(store: Store, role: TeamRole, configCode?: string): TeamMember {
  const { teamId, userId, identity, source, shareStatus } = role
  const { name, account, phone, corpId } = store.users.get(userId)
  // Both keys have to match, so a draft made under another code stays out of sight and the current
  // pay is shown.
  const draft = store.payDrafts.find({ configCode, teamId })
  return {
    teamId,
    userId,
    userName: name,
    account,
    phone,
    corpName: store.companies.find({ corpId })?.corpName,
    source,
    shareStatus: draft ? 1 : shareStatus,
    personConfigId: teamId,
    type: Number(identity),
    opType: draft ? 1 : 0,
    ...termsOf(draft ?? role),
  }
}
