import { daysAgo, dayText, toDate } from '@/core/dates'
import type { WorkTimeTask } from '../records'

export type TaskTimes = Pick<WorkTimeTask, 'startDate' | 'endDate' | 'time1' | 'time2'>

export const nextDay = (day: string) => dayText(daysAgo(-1, toDate(day)))

/** Nothing is planned for a day that is over; a next step begins after the task that it follows. */
export function earliestStart(lastStartDate = '', today = dayText()) {
  return lastStartDate >= today ? nextDay(lastStartDate) : today
}

/** "2026-03-05 ~ 2026-03-07", or "2026-03-05  08:30 ~ 10:00" */
export function timesText({ startDate, endDate, time1, time2 }: TaskTimes) {
  const days = [startDate, endDate].filter(Boolean).join(' ~ ')
  const times = endDate || !time1 ? '' : [time1, time2].filter(Boolean).join(' ~ ')
  return [days, times].filter(Boolean).join('  ')
}
