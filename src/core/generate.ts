// Counts up from a random start, so that rows made within one second never share an id.
let serial = Math.floor(Math.random() * 10_000)

/**
 * An id for a row that the server does not know yet: the prefix, the time and four digits.
 * With mode "1" the time itself: 2024/01/05 08:09:10.
 */
export function generate(prefix?: string, mode?: string | number): string {
  const now = new Date()
  const date = [now.getFullYear(), now.getMonth() + 1, now.getDate()].map(twoDigits)
  const time = [now.getHours(), now.getMinutes(), now.getSeconds()].map(twoDigits)
  if (String(mode) === '1') return `${date.join('/')} ${time.join(':')}`

  serial = (serial + 1) % 10_000
  return [prefix || 'SH', ...date, ...time, String(serial).padStart(4, '0')].join('')
}

const twoDigits = (part: number) => String(part).padStart(2, '0')
