/*
 * Changes who is in a project's team, which roles they hold and what they are paid for them. A
 * person has one row in teamMembers for each role, so most calls here work on all rows of a user
 * in a project. Calls that change something check the caller's right before they write. joinTeam
 * and leaveTeam move the roles and reopen or close orders on the way; setRates hands the pay of
 * each role to changePay, which asks for agreement.
 */
import type { Identity, PersonRates } from '@/features/team/records'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { hasText } from '../../core/search'
import { log } from '../projects/log'
import { checkRole, findProject, managers } from '../projects/rights'
import { checkManagerStays, joinTeam, leaveTeam } from './members'
import { changePay, checkAmounts } from './payTerms'
import type { TeamRole } from './tables'

interface Person {
  prjInfoId: string
  userId: string
}

interface RolesAndPay extends Person, PersonRates {
  managerId: string
  /** The roles, joined by "|". */
  identityId: string
  /**
   * A share in percent that goes to the role "2" alone, as setRates shows.
   */
  workMangeRate?: number
}

/** What a company starts with. */
const usualRates: PersonRates = {
  prjManageRate: 10,
  constructionManageRate: 15,
  clockUnitPrice: 90,
  clockCost: 48,
}

/** The team of a project of either kind, person by person: each has roles, and one way of being paid. */
export const memberSettings: Calls = ({ on, store, tell }) => {
  on<{ prjInfoId: string; assignmemtUserId: string }>(
    'POST api/Project/ProjectAssignmemt',
    ({ body, user }) => {
      const { prjInfoId } = body
      checkRole(store, user, prjInfoId, ['999'])
      // Only somebody who already has a role in this project can take it over.
      const [chosen] = store.teamMembers.list({ prjInfoId, userId: body.assignmemtUserId })
      if (!chosen) throw new Refusal('该人员不在项目团队中')
      const before = store.teamMembers.list({ prjInfoId, identity: '1' })
      // The chosen person is left out, so who is a manager already keeps that role and its pay.
      for (const role of before) if (role.userId !== chosen.userId) leaveTeam({ store, tell }, role)
      const { calcType, shareRadio } = before[0] ?? {}
      // The new manager takes over the pay of the first one before, but has yet to agree to it:
      // shareStatus is 1 if there was pay, else 0. For somebody who holds the role already,
      // joinTeam ignores these fields.
      joinTeam(store, prjInfoId, chosen.userId, '1', { calcType, shareRadio, shareStatus: calcType ? 1 : 0 })
      log(store, user, prjInfoId, 'changed', `项目经理改为“${store.users.get(chosen.userId).name}”`)
    },
  )

  const workersOf = (prjInfoId: string) => store.teamGroups.find({ prjInfoId, identity: '3' })
  on<Person>('POST api/Project/GetConstructionGroupRate', ({ body, user }) => {
    checkRole(store, user, body.prjInfoId)
    return workersOf(body.prjInfoId)?.commonDecimal
  })
  on<Person & { rate: number }>('POST api/Project/UpdateConstructionGroupRate', ({ body, user }) => {
    const { prjInfoId, rate } = body
    checkRole(store, user, prjInfoId, managers)
    checkRates([rate])
    // A project without a group for the workers gets one on the first change of its rate.
    const group = workersOf(prjInfoId) ?? store.teamGroups.add({ prjInfoId, identity: '3' })
    store.teamGroups.change(group.id, { commonDecimal: rate })
  })

  on<{ managerId: string }>('POST api/Project/PrjManagerDelete', ({ body, user }) => {
    // The project comes from the stored role, as the call names only the managerId; the right is
    // then checked for that very project.
    const { prjInfoId, userId, source } = store.teamMembers.get(body.managerId)
    checkRole(store, user, prjInfoId, managers)
    // Two kinds of people cannot be deleted: those whose role has no source, and the creator of
    // the project.
    if (!source || findProject(store, prjInfoId)?.createBy === userId)
      throw new Refusal('该人员不能从项目团队中删除')
    checkManagerStays(store, prjInfoId, userId)
    // Removes the person's roles one by one; leaveTeam closes their open orders once the last is
    // gone.
    for (const role of store.teamMembers.list({ prjInfoId, userId })) leaveTeam({ store, tell }, role)
  })

  // Tells whether the person was added: who has any role in the project is left alone and gives
  // false. The call for a list maps over all people before it asks for some success, because
  // calling add inside some would stop at the first one added.
  const add = (user: User, { prjInfoId, userId }: Person, identities: Identity[]) => {
    checkRole(store, user, prjInfoId, managers)
    const { id } = store.users.get(userId)
    if (store.teamMembers.find({ prjInfoId, userId: id })) return false
    for (const identity of identities) joinTeam(store, prjInfoId, id, identity)
    return true
  }
  // Who is added without a role works, until the manager says otherwise.
  on<{ prjManagerInsertInputList: Person[] }>('POST api/Project/PrjManagerAddList', ({ body, user }) =>
    body.prjManagerInsertInputList.map((person) => add(user, person, ['3'])).some(Boolean),
  )
  on<RolesAndPay>('POST api/Project/PrjManagerAdd', ({ body, user }) => add(user, body, readRoles(body)))

  on<Person>('POST api/Project/GetConstructionPersionRate', ({ body, user }): PersonRates => {
    const { prjInfoId, userId } = body
    // People may read their own rates without being a manager.
    if (String(userId) !== user.id) checkRole(store, user, prjInfoId, managers)
    const payAs = (identity: Identity) => store.teamMembers.find({ prjInfoId, userId, identity })
    /** A share can be nothing at all, once it is set. */
    const shareOf = (identity: Identity) => {
      const role = payAs(identity)
      // Keeps a share of 0, while the amounts below turn 0 into undefined, so that only the share
      // shows a zero as set.
      return role?.calcType === 1 ? role.shareRadio : undefined
    }
    const worker = payAs('3')
    return {
      prjManageRate: shareOf('1'),
      constructionManageRate: shareOf('2'),
      prjSupervisorRate: shareOf('4'),
      calcMoneyType: worker?.calcType || undefined,
      clockUnitPrice: worker?.clockUnitPrice || undefined,
      clockCost: worker?.clockCost || undefined,
      fixedPrice: worker?.fixedPrice || undefined,
      hourPrice: worker?.hourPrice || undefined,
    }
  })

  on('POST api/Project/GetEnterpriseDefaultConfiguration', () => usualRates)

  on<RolesAndPay>('POST api/Project/UpdateWorkOderOrProportion', ({ body, user }) => {
    const { prjInfoId } = body
    checkRole(store, user, prjInfoId, managers)
    // Searches by project too, so a managerId from another project finds nobody.
    const member = store.teamMembers.find({ teamId: body.managerId, prjInfoId })
    if (!member) throw new Refusal('该人员已不在项目团队中')
    const { userId, source } = member
    const identities = readRoles(body)
    if (!identities.includes('1')) checkManagerStays(store, prjInfoId, userId)
    // Comes before the roles change, so that a refused amount leaves the team as it was.
    checkPay(body)
    // New roles are added before old ones go. The other way round, somebody who changes from "3"
    // to "2" would be without a role for a moment, and leaveTeam would close their orders.
    for (const identity of identities) joinTeam(store, prjInfoId, userId, identity, { source })
    for (const role of store.teamMembers.list({ prjInfoId, userId }))
      if (!identities.includes(role.identity)) leaveTeam({ store, tell }, role)
    // Runs last, as it sets pay only for the roles that the person now holds.
    setRates(user, body, userId)
  })

  on<RolesAndPay>('POST api/Project/UpdateConstructionPersionRate', ({ body, user }) => {
    checkRole(store, user, body.prjInfoId, managers)
    checkPay(body)
    setRates(user, body, body.userId)
  })

  function setRates(user: User, rates: RolesAndPay, userId: string) {
    const { workMangeRate, prjSupervisorRate, calcMoneyType, ...prices } = rates
    const { clockUnitPrice, clockCost, fixedPrice, hourPrice } = prices
    // A share that is missing or null changes nothing, whereas 0 is set like any other number.
    const shared = (shareRadio?: number | null): Partial<TeamRole> =>
      typeof shareRadio === 'number' ? { calcType: 1, shareRadio } : {}
    // Chooses the pay by role: "2" and "4" get a share, "3" gets a way of being paid with its
    // prices, and "1" gets nothing from this form.
    const pay: Record<Identity, Partial<TeamRole>> = {
      1: {},
      2: shared(workMangeRate),
      3: { calcType: calcMoneyType, clockUnitPrice, clockCost, fixedPrice, hourPrice },
      4: shared(prjSupervisorRate),
    }
    for (const role of store.teamMembers.list({ prjInfoId: rates.prjInfoId, userId }))
      changePay({ store, tell }, user, role, pay[role.identity])
  }

  on<PageQuery & { prId?: string }>(
    'POST authApi/CorpUser/GetQelSysAuthCorpListByZinnet',
    ({ body, user }) => {
      // Staff who are in the team already stay in the list, with status 0 instead of 1.
      const taken = new Set(store.teamMembers.list({ prjInfoId: body.prId }).map(({ userId }) => userId))
      const staff = store.memberships
        .list({ corpId: user.corpId })
        .map(({ userId }) => store.users.get(userId))
        .filter(({ name, phone }) => hasText([name, phone], body.searchValue))
        .map(({ id, name, phone, head }) => ({
          id,
          userId: id,
          userName: name,
          phone,
          head,
          corpName: store.companies.get(user.corpId).corpName,
          status: taken.has(id) ? 0 : 1,
        }))
      return paged(staff, body)
    },
  )
}

const readRoles = ({ identityId = '' }: RolesAndPay) => {
  // Drops what is not a known role: "2|3" gives both, "2|7" gives "2" alone, and a missing or
  // empty text is refused.
  const identities = identityId.split('|').filter((code): code is Identity => /^[1-4]$/.test(code))
  if (!identities.length) throw new Refusal('至少选择一个权限')
  return identities
}

function checkPay({ workMangeRate, prjSupervisorRate, ...prices }: RolesAndPay) {
  checkRates([workMangeRate, prjSupervisorRate])
  checkAmounts(prices)
}

function checkRates(rates: unknown[]) {
  // Both ends are allowed: 0 and 100 pass, 101 and -5 do not. A missing rate becomes NaN, which
  // fails both comparisons and so passes.
  if (rates.some((rate) => Number(rate) < 0 || Number(rate) > 100))
    throw new Refusal('共享比例不能大于100或者小于0')
}
