import { dayText, daysAgo, toDate } from '@/core/dates'

/** A time as records carry it: "2026-03-05 08:15:00". */
export const timeText = (time = new Date()) => time.toLocaleString('sv-SE')

/** A time of another day, seen from today: `-1` is yesterday. */
export const daysFromNow = (days: number, clock = '08:00:00') => `${dateFromNow(days)} ${clock}`

/** Another day, seen from today. */
export const dateFromNow = (days: number) => dayText(daysAgo(-days))

/** Counts the nights from one day to another; a time counts as its day. */
export function daysBetween(from: string, to: string) {
  const [first, last] = [from, to].map((time) => toDate(time.slice(0, 10)).getTime()) as [number, number]
  return Math.round((last - first) / 86_400_000)
}

/** Sorts rows by a field with a time, the latest first. Such texts are digits, which need no rules of a language. */
export const latestBy =
  <Field extends string>(field: Field) =>
  ({ [field]: a }: Record<Field, string>, { [field]: b }: Record<Field, string>) =>
    a === b ? 0 : a < b ? 1 : -1

/** Whether a time lies in a range of days, which come as "2026-03-05" or "2026-3-5". An empty end is open. */
export function isWithin(time: string, first?: string | null, last?: string | null) {
  if (!first && !last) return true
  const day = time.slice(0, 10)
  return !!day && (!first || day >= padded(first)) && (!last || day <= padded(last))
}

const padded = (day: string) =>
  day
    .split('-')
    .map((part) => part.padStart(2, '0'))
    .join('-')
