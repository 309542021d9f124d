/*
 * Shows how somebody is paid in a project, changes it, and records their agreement. shareStatus
 * leads through it: 0 while no pay is set, 1 while new pay waits for agreement, 2 once agreed.
 * changePay keeps a copy of agreed pay in earlierRoles before new pay waits, and agree ends that
 * copy, so heldPay can find what still holds in between. Other modules change pay through
 * changePay after checkAmounts, and contentOf puts pay into words.
 */
import type { PayTerms, PersonPayData, PersonPayEntry } from '@/features/team/records'
import { formatMoney } from '@/core/money'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import type { StoreAndTell } from '../messages/tellNews'
import { checkRole } from '../projects/rights'
import { agreementOf } from './agreement'
import { heldPay } from './earlierRoles'
import { nameOf } from './members'
import type { TeamRole } from './tables'

interface PersonQuery {
  prjInfoId: string
  userId: string
}

/** How somebody is paid in a project of either kind, and that they agree to it. */
export const payTerms: Calls = ({ on, store }) => {
  const rolesOfPerson = (user: User, { prjInfoId, userId }: PersonQuery) => {
    checkRole(store, user, prjInfoId)
    return store.teamMembers.list({ prjInfoId, userId })
  }

  on<PersonQuery>('POST api/PersonConfig/GetPerSonConfigData', ({ body, user }): PersonPayData => {
    const roles = rolesOfPerson(user, body)
    const { id: userId, name, account, head } = store.users.get(body.userId)
    // The id may belong to either kind of project, so the ordinary ones are searched first and the
    // epoxy ones after.
    const project =
      store.projects.find({ prjInfoId: body.prjInfoId }) ?? store.epoxyProjects.get(body.prjInfoId)
    return {
      userHead: head,
      userName: name,
      account,
      prjName: project.prjName,
      ...agreementOf(store, project),
      perSonConfigData: roles.filter(({ calcType }) => calcType).map(toEntry),
      perSonConfigLog: store.payLog.list({ prjInfoId: body.prjInfoId, userId }).toReversed(),
    }
  })

  // The call gives the role as a number but it is stored as text, hence the String. Who lacks the
  // role gets 0, as if no pay were set.
  on<PersonQuery & { identity: number }>(
    'POST api/PersonConfig/GetPerSonfigStatus',
    ({ body, user }): TeamRole['shareStatus'] =>
      rolesOfPerson(user, body).find(({ identity }) => identity === String(body.identity))?.shareStatus ?? 0,
  )

  // Nobody agrees to the pay of another, whoever the call names.
  on<PersonQuery>('POST api/PersonConfig/AffirmPersonConfig', ({ body, user }) => {
    const { prjInfoId } = body
    // Takes the roles of the caller with pay that was ever set. Agreeing twice does no harm: the
    // second time, no held pay is left to end.
    const roles = store.teamMembers
      .list({ prjInfoId, userId: user.id })
      .filter(({ shareStatus }) => shareStatus)
    if (!roles.length) throw new Refusal('您在该项目还没有计薪方式')
    for (const role of roles) agree(store, role)
  })
}

const toEntry = (role: TeamRole): PersonPayEntry => ({
  identity: Number(role.identity),
  title: nameOf(role.identity),
  content: contentOf(role),
  ...termsOf(role),
})

/** Sets what somebody is paid in a role. What is new has to be agreed to, but for what people set for themselves. */
export function changePay(
  { store, tell }: StoreAndTell,
  user: User,
  role: TeamRole,
  terms: Partial<PayTerms>,
) {
  // A copy, since the change below may alter the role in place, and the old pay is still needed to
  // compare and to keep.
  const before = { ...role }
  const { teamId, prjInfoId, userId, identity, shareStatus } = before
  const changed = store.teamMembers.change(teamId, terms)
  // Without a way of being paid, or with nothing changed, nobody is asked, told or logged.
  if (!changed.calcType || JSON.stringify(changed) === JSON.stringify(before)) return
  // Only agreed pay is kept. A second change while the first still waits adds no copy, so the pay
  // agreed to last goes on holding.
  if (shareStatus === 2) store.earlierRoles.add(before)
  changed.shareStatus = 1
  if (userId === user.id) agree(store, changed)
  // The remark says "set" for the first pay and "changed" after that. Workers' pay is split by
  // "|", which has to become commas in a sentence.
  const remark = `${nameOf(identity)}计薪方式${shareStatus ? '改为' : '设置为'}“${contentOf(changed).replaceAll('|', '，')}”`
  store.payLog.add({ prjInfoId, userId, remark })
  tell('payChanged', role)
}

/** New pay holds from now on. */
function agree(store: Store, role: TeamRole) {
  role.shareStatus = 2
  // Pay agreed to for the first time has no earlier pay to end.
  const held = heldPay(store, role)
  if (held) store.earlierRoles.change(held.id, { until: timeText() })
}

export function checkAmounts(terms: Partial<PayTerms>) {
  const { shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost } = terms
  // A missing amount becomes NaN and passes, so calls may send only what they change; 0 passes
  // too.
  if ([shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost].some((value) => Number(value) < 0))
    throw new Refusal('计薪不能小于0')
}

/** The pay alone, of a role or of a draft. */
export function termsOf(role: Required<PayTerms>): Required<PayTerms> {
  // Picks the fields by name, so that ids and status of the row do not travel along with the pay.
  const { calcType, shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost } = role
  return { calcType, shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost }
}

const yuan = (value: number) => `${formatMoney({ value })}元`

/** Workers read it line by line. */
export function contentOf({ identity, calcType, ...terms }: Pick<TeamRole, 'identity' | keyof PayTerms>) {
  const { shareRadio, fixedPrice, hourPrice, clockUnitPrice, clockCost } = terms
  const isWorker = identity === '3'
  const share = isWorker
    ? [`工时单价 ${yuan(clockUnitPrice)}/工时`, `工时成本 ${yuan(clockCost)}/工时`]
    : [`共享比例 ${shareRadio}%`]
  // Only workers see their prices beside a fixed or hourly pay; other roles read just the amount.
  const higher = isWorker ? share : []
  const lines = {
    0: [],
    1: ['利润共享', ...share],
    2: ['一口价', yuan(fixedPrice)],
    3: ['一口价+就高计薪', yuan(fixedPrice), ...higher],
    4: ['时薪', `${yuan(hourPrice)}/工时`],
    5: ['时薪+就高计薪', `${yuan(hourPrice)}/工时`, ...higher],
  }[calcType]
  // A manager with calcType 1 and a share of 15 reads "利润共享，共享比例 15%". A calcType of 0 gives an
  // empty text.
  return lines.join(isWorker ? '|' : '，')
}
