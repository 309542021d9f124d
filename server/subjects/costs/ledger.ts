import type { CostType } from '@/features/costs/records'
import { sumMoney } from '@/core/money'
import { toHundredth } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { rolesEver } from '../team/earlierRoles'
import type { EarlierRole } from '../team/tables'
import { hoursOf, workOf } from '../work-orders/work'
import type { Work } from '../work-orders/work'

/** Something that a project of either kind costs, or is expected to. */
export interface Entry {
  costType: CostType
  amount: number
}

/** What somebody costs in a role, with the pay that holds or held: a wage, or the hours of who shares the profit. */
export interface Earning extends Entry {
  role: EarlierRole
  name: string
  hours: number
  /** What an hour costs; nothing where the price is fixed. */
  rate: number
}

/** Whatever is shown of a project's costs is a sum of these. */
export const ledgerOf = (store: Store, prjInfoId: string): Entry[] => [
  ...earningsIn(store, prjInfoId),
  ...store.labourCosts.list({ prjInfoId }).map(({ costType, money }) => ({ costType, amount: money })),
  ...store.materialCosts
    .list({ prjInfoId })
    .map(({ costType, materialPriceSum }) => ({ costType, amount: materialPriceSum })),
  ...store.otherCosts.list({ prjInfoId }).map(({ costType, money }) => ({ costType, amount: money })),
]

/** Workers earn by their hours, and keep it when they leave; what others get goes with the role. */
export function earningsIn(store: Store, prjInfoId: string): Earning[] {
  const roles = rolesEver(store, prjInfoId)
  const roleOf = ({ userId, startTime }: Work) => {
    const own = roles.filter((role) => role.identity === '3' && role.userId === userId)
    // A fixed price is for all the work, whatever was agreed before.
    const terms = own.slice(Math.max(0, own.findLastIndex(hasFixedPrice)))
    return terms.find(({ until }) => !until || startTime <= until)
  }
  const work = workOf(store, (stay) => stay.prjInfoId === prjInfoId && !!stay.endTime).map((days) => ({
    ...days,
    role: roleOf(days),
  }))
  return roles
    .map((role): Earning => {
      const hours = hoursOf(work.filter((days) => days.role === role))
      const hasLeft = !store.teamMembers.find({ prjInfoId, userId: role.userId })
      const name = `${store.users.get(role.userId).name}${hasLeft ? '（已离队）' : ''}`
      return { costType: 1, amount: costOf(store, role, hours), role, name, hours, rate: rateOf(role) }
    })
    .filter(({ role, hours }) => (role.identity === '3' ? hours : !role.until))
}

export const sumOf = (entries: Entry[]) => sumMoney(entries.map(({ amount }) => amount))

export const invoicedIn = (store: Store, prjInfoId: string) =>
  sumMoney(store.invoices.list({ prjInfoId }).map(({ prjMoney }) => prjMoney))

const hasFixedPrice = ({ calcType }: EarlierRole) => calcType === 2 || calcType === 3

/** A wage, or what is booked for the hours of who shares the profit. */
const rateOf = ({ calcType, hourPrice, clockCost }: EarlierRole) =>
  ({ 0: 0, 1: clockCost, 2: 0, 3: 0, 4: hourPrice, 5: hourPrice })[calcType]

/** A fixed price, the supervisors' part of what is invoiced, or the hours. */
function costOf(store: Store, role: EarlierRole, hours: number) {
  const { prjInfoId, identity, calcType, shareRadio, fixedPrice } = role
  if (hasFixedPrice(role)) return fixedPrice
  const isPartOfInvoices = identity === '4' && calcType === 1
  return toHundredth(
    isPartOfInvoices ? (invoicedIn(store, prjInfoId) * shareRadio) / 100 : rateOf(role) * hours,
  )
}
