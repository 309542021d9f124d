import { dayText, daysAgo, toDate } from '@/core/dates'
import { timeText } from '../../core/dates'
import { toHundredth, total } from '../../core/hundredths'
import type { Store } from '../../core/store'
import { staysOf } from '../epoxy-orders/clocking'
import { hoursBetween } from './hours'
import type { ClockPair } from './tables'

/** What somebody has worked in a project of either kind on one day. */
export interface Work extends Pick<ClockPair, 'prjInfoId' | 'userId'> {
  /** Of the sign-in, which may have been on the day before. */
  startTime: string
  day: string
  hours: number
  /** Still there: the hours until now. */
  isOpen: boolean
}

/** The work on orders of both kinds: that of everybody, in a project, or of a user. */
export function workOf(store: Store, isAskedFor: (stay: Stay) => boolean = () => true): Work[] {
  const epoxyStays = store.epoxyPlanPersons.list().flatMap(({ id, planId, userId }) => {
    const { prjId: prjInfoId } = store.epoxyPlans.get(planId)
    return staysOf(store.epoxyClockLogs.list({ planPersonId: id })).map((stay) => ({
      ...stay,
      prjInfoId,
      userId,
    }))
  })
  return [...store.clockPairs.list(), ...epoxyStays].filter(isAskedFor).flatMap(byDay)
}

export const hoursOf = (work: Pick<Work, 'hours'>[]) => total(work.map(({ hours }) => hours))

type Stay = Pick<ClockPair, 'prjInfoId' | 'userId' | 'startTime' | 'endTime'>

/** The days of a stay that goes on past midnight add up to its hours. */
function byDay({ prjInfoId, userId, startTime, endTime }: Stay): Work[] {
  const end = endTime || timeText()
  const days: Work[] = []
  let counted = 0
  for (let day = startTime.slice(0, 10); day <= end.slice(0, 10); day = dayAfter(day)) {
    const midnight = `${dayAfter(day)} 00:00:00`
    const sum = hoursBetween(startTime, end < midnight ? end : midnight)
    const hours = toHundredth(sum - counted)
    days.push({ prjInfoId, userId, startTime, day, hours, isOpen: !endTime })
    counted = sum
  }
  return days
}

const dayAfter = (day: string) => dayText(daysAgo(-1, toDate(day)))
