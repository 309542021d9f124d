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

/** The day as the server's filters know it: without leading zeros. */
export const plainDay = (day: Date) => `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`

const presets: Record<string, [first: number, last: number]> = {
  0: [0, 0],
  1: [1, 7],
  2: [1, 30],
  3: [1, 365],
  4: [-7, 0],
  5: [-30, 0],
  6: [-365, 0],
}

/** The first and the last second of a period around today, by its code in filters. */
export function presetDateRange(code: string | number, today = new Date()): [start: string, end: string] {
  const [first, last] = presets[code]!.map((days) => plainDay(daysAgo(-days, today)))
  return [`${first} 0:0:0`, `${last} 23:59:59`]
}

const timeCuts: Record<string, [start: number, end: number]> = {
  1: [0, 10], // 2024-01-05
  2: [11, 19], // 08:09:10
  3: [14, 16], // 09
  4: [5, 10], // 01-05
  5: [0, 4], // 2024
  6: [11, 16], // 08:09
  7: [0, 7], // 2024-01
}

interface TimeSplice {
  time: string | null | undefined
  /** A key of `timeCuts`, or the first position when `custom` is given. Without it: 2024-01-05 08:09. */
  code?: string | number
  /** Stands in for every "-". */
  replce?: string
  /** The position before which the cut ends. */
  custom?: number
}

/** A part of a server time such as 2024-01-05T08:09:10. */
export function timeSplice({ time, code = '', replce, custom }: TimeSplice): string {
  if (!time) return ''
  const [start, end] = custom ? [Number(code), custom] : (timeCuts[code] ?? [0, 16])
  const cut = time.trim().replaceAll('T', ' ').slice(start, end)
  return replce ? cut.replaceAll('-', replce) : cut
}

/** The day of a server time: 2024-01-05, or 2024/01/05 with "/" as its mark. */
export const dayOf = (time: string | null | undefined, mark?: string) =>
  timeSplice({ time, code: 1, replce: mark })

/** From when to when; an end that isn't known is left out. */
export const spanText = (start?: string, end?: string) => [start, end].filter(Boolean).join(' - ')

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

const periods: [length: number, text: string][] = [
  [360 * DAY, '年前'],
  [30 * DAY, '月前'],
  [7 * DAY, '周前'],
  [DAY, '天前'],
  [HOUR, '小时前'],
  [MINUTE, '分钟前'],
]

/** How long ago a server time was: 3小时前. Empty for a time to come. */
export function relativeTime(time: string | null | undefined): string {
  if (!time) return ''
  const elapsed = Date.now() - toDate(time).getTime()
  if (elapsed < 0) return ''
  const period = periods.find(([length]) => elapsed >= length)
  return period ? Math.floor(elapsed / period[0]) + period[1] : '刚刚'
}

/** A server time. `Date` itself reads a bare date as UTC, and some web views can't read a blank between date and time. */
export function toDate(time = '') {
  const parts = (time.match(/\d+/g) ?? []).map(Number)
  const [year = NaN, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = parts
  return new Date(year, month - 1, day, hours, minutes, seconds)
}
