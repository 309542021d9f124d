import type { CostType } from '@/features/costs/records'
import { sumMoney } from '@/core/money'
import { toHundredth } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { rolesEver } from '../team/earlierRoles'
import type { EarlierRole } from '../team/tables'
import { workOf } from '../work-orders/work'

/** Something that a project of either kind costs, or is expected to. */
export interface Entry {
  costType: CostType
  /** What it is, or who gets it. */
  name: string
  day?: string
  amount: number
}

/** What somebody gets for a day's work, or for a role. */
export interface Earning extends Entry {
  hours: number
  /** What an hour costs; nothing where the price is fixed. */
  rate: number
  /** As it was at the time: by its terms the amount is a wage, or only a cost where the pay is a part of the profit. */
  role: EarlierRole
}

/** Whatever is shown of a project's costs is a sum of these. */
export const ledgerOf = (store: Store, prjInfoId: string): Entry[] => [
  ...earningsIn(store, prjInfoId),
  ...store.labourCosts
    .list({ prjInfoId })
    .map(({ costType, costName: name, money: amount }) => ({ costType, name, amount })),
  ...store.materialCosts
    .list({ prjInfoId })
    .map(({ costType, materialName: name, materialPriceSum: amount }) => ({ costType, name, amount })),
  ...store.otherCosts
    .list({ prjInfoId })
    .map(({ costType, costName: name, costTime: day, money: amount }) => ({ costType, name, day, amount })),
]

/** An entry for each role, whose amount doesn't depend on hours, and one for each day of a worker. */
export function earningsIn(store: Store, prjInfoId: string): Earning[] {
  const roles = rolesEver(store, prjInfoId)
  const toEarning = (role: EarlierRole, fields: Pick<Earning, 'amount'> & Partial<Earning>): Earning => {
    const hasLeft = !store.teamMembers.find({ prjInfoId, userId: role.userId })
    const name = `${store.users.get(role.userId).name}${hasLeft ? '（已离队）' : ''}`
    return { costType: 1, name, hours: 0, rate: rateOf(role), role, ...fields }
  }

  const work = workOf(store, (stay) => stay.prjInfoId === prjInfoId && !!stay.endTime)
  const hoursIn = new Map<EarlierRole, number>()
  const days = work.flatMap(({ userId, startTime, day, hours }) => {
    const own = roles.filter((role) => role.identity === '3' && role.userId === userId)
    // A fixed price is for all the work, whatever was agreed before.
    const terms = own.slice(Math.max(0, own.findLastIndex(hasFixedPrice)))
    const role = terms.find(({ until }) => !until || startTime <= until)
    if (!role) return []
    const before = hoursIn.get(role) ?? 0
    hoursIn.set(role, before + hours)
    // Taken from the sums, so that the days add up to the cent.
    const amount = toHundredth(wageFor(role, before + hours) - wageFor(role, before))
    return toEarning(role, { day, hours, amount })
  })
  const current = roles.filter(({ until }) => !until)
  return [...current.map((role) => toEarning(role, { amount: priceOf(store, role) })), ...days]
}

export const sumOf = (entries: Entry[]) => sumMoney(entries.map(({ amount }) => amount))

export const invoicedIn = (store: Store, prjInfoId: string) =>
  sumMoney(store.invoices.list({ prjInfoId }).map(({ prjMoney }) => prjMoney))

const hasFixedPrice = ({ calcType }: EarlierRole) => calcType === 2 || calcType === 3

/** A wage, or what is booked for the hours of who shares the profit. */
const rateOf = ({ calcType, hourPrice, clockCost }: EarlierRole) =>
  ({ 0: 0, 1: clockCost, 2: 0, 3: 0, 4: hourPrice, 5: hourPrice })[calcType]

/** What a worker's hours cost. Who never came has earned nothing, not even a fixed price. */
function wageFor(role: EarlierRole, hours: number) {
  if (!hours) return 0
  return hasFixedPrice(role) ? role.fixedPrice : toHundredth(rateOf(role) * hours)
}

/** What all others cost: a fixed price, or the supervisors' part of what is invoiced. */
function priceOf(store: Store, role: EarlierRole) {
  const { prjInfoId, identity, calcType, shareRadio, fixedPrice } = role
  if (identity === '3') return 0
  if (hasFixedPrice(role)) return fixedPrice
  return identity === '4' && calcType === 1
    ? toHundredth((invoicedIn(store, prjInfoId) * shareRadio) / 100)
    : 0
}
