/** A day as "2026-03-05", in local time. */
export const dayText = (day = new Date()) =>
  [day.getFullYear(), day.getMonth() + 1, day.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-')

export function daysAgo(days: number, from = new Date()) {
  return new Date(from.getFullYear(), from.getMonth(), from.getDate() - days)
}

/** The same day some months ago; the last of the month where it has no such day. */
export function monthsAgo(months: number, from = new Date()) {
  const lastOfMonth = new Date(from.getFullYear(), from.getMonth() - months + 1, 0)
  const day = Math.min(from.getDate(), lastOfMonth.getDate())
  return new Date(lastOfMonth.getFullYear(), lastOfMonth.getMonth(), day)
}
