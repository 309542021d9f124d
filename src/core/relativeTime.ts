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
  const elapsed = Date.now() - localTime(time)
  if (elapsed < 0) return ''
  const period = periods.find(([length]) => elapsed >= length)
  return period ? Math.floor(elapsed / period[0]) + period[1] : '刚刚'
}

/** `Date` itself reads a bare date as UTC, and some web views can't read a blank between date and time. */
function localTime(time: string): number {
  const parts = (time.match(/\d+/g) ?? []).map(Number)
  const [year = NaN, month = 1, day = 1, hours = 0, minutes = 0, seconds = 0] = parts
  return new Date(year, month - 1, day, hours, minutes, seconds).getTime()
}
