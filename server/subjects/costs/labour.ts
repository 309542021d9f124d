import type { LabourCost } from '@/features/costs/records'
import { toHundredth } from '../../core/hundredths'
import type { Store } from '../../core/store'
import type { TeamRole } from '../team/tables'
import { sumHours } from '../work-orders/hours'

/** The hours that somebody has clocked in a project. */
export const hoursIn = (store: Store, prjInfoId: string, userId: string) =>
  sumHours(store.clockPairs.list({ prjInfoId, userId }))

/** What is paid for work, whatever the profit: a fixed price, or the hours. A worker who never came has earned nothing. */
export function wageOf(role: TeamRole, hours: number) {
  const { identity, calcType, fixedPrice, hourPrice } = role
  if (identity === '3' && !hours) return 0
  if (calcType === 2 || calcType === 3) return fixedPrice
  return calcType === 4 || calcType === 5 ? toHundredth(hourPrice * hours) : 0
}

/** What the workers of a project have earned so far: its actual labour cost. */
export const clockedLabour = (store: Store, prjInfoId: string): LabourCost[] =>
  store.teamMembers
    .list({ prjInfoId, identity: '3' })
    .map((role) => ({ role, hours: hoursIn(store, prjInfoId, role.userId) }))
    .filter(({ role, hours }) => wageOf(role, hours))
    .map(({ role, hours }) => ({
      id: `member${role.teamId}`,
      prjInfoId,
      costType: 1,
      costName: `${store.users.get(role.userId).name}（${hours}工时）`,
      money: wageOf(role, hours),
    }))
