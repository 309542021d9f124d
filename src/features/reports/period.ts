import { daysAgo } from '@/core/dates'
import type { PeriodType } from './records'

/** The day that stands for the period around a date: itself, the Sunday that ends its week, or the last day of its month. */
export function periodOf(type: PeriodType, date: Date) {
  const [year, month, day] = [date.getFullYear(), date.getMonth(), date.getDate()]
  if (type === 2) return new Date(year, month, day + ((7 - date.getDay()) % 7))
  if (type === 3) return new Date(year, month + 1, 0)
  return new Date(year, month, day)
}

/** The day that stands for the period that ended with a date, or was the last to end before it. */
export function lastPeriodOf(type: PeriodType, date: Date) {
  const next = daysAgo(-1, date)
  if (type === 2) return daysAgo(next.getDay() || 7, next)
  if (type === 3) return daysAgo(next.getDate(), next)
  return date
}
