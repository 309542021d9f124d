import type { PeriodQuery } from '@/features/statistics/dashboard/records'
import { toHundredth } from '../../../core/hundredths'

/** What all times of a year or a month begin with. */
export const startOf = ({ dateTimeYear, dateTimeMonth }: PeriodQuery) =>
  dateTimeMonth ? `${dateTimeYear}-${String(dateTimeMonth).padStart(2, '0')}-` : `${dateTimeYear}-`

/** Adds amounts up by the months of a year, or by the days of a month. */
export function sumByPeriod(period: PeriodQuery, entries: [time: string, amount: number][]) {
  const { dateTimeYear, dateTimeMonth } = period
  const length = dateTimeMonth ? new Date(Number(dateTimeYear), Number(dateTimeMonth), 0).getDate() : 12
  const sums = Array.from({ length }, () => 0)
  const start = startOf(period)
  for (const [time, amount] of entries)
    if (time.startsWith(start)) sums[Number(time.slice(start.length, start.length + 2)) - 1]! += amount
  return sums.map(toHundredth)
}
