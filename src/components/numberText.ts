import { groupDigits } from '@/core/money'

export interface NumberLimits {
  /** Characters before the point. */
  whole: number
  decimals: number
}

/** Leaves of a text the characters of one number. A point at the end stays: decimals may follow. */
export function keepNumber(text: string, { whole, decimals }: NumberLimits): string {
  const kept = text.replace(/[^\d.-]/g, '').replace(/(?!^)-/g, '')
  const [start = '', ...rest] = kept.split('.')
  const point = rest.length ? '.' : ''
  return start.slice(0, whole) + point + rest.join('').slice(0, decimals)
}

/** What a field shows for a typed text, and its caret, which stays behind the same digit. */
export function typeNumber(text: string, caret: number, limits: NumberLimits, isGrouped: boolean) {
  const number = keepNumber(text, limits)
  const shown = isGrouped ? groupDigits(number) : number
  let digitsLeft = keepNumber(text.slice(0, caret), limits).length
  let position = 0
  while (digitsLeft && position < shown.length) if (shown[position++] !== ',') digitsLeft--
  return { text: shown, caret: position }
}

/** The number that a text shows, or null as long as it has no digit. */
export function readNumber(text: string): number | null {
  return /\d/.test(text) ? Number(text.replaceAll(',', '')) : null
}

/** Rounds to a number of decimals; a whole number is cut: 12.9 is 12. */
export function roundNumber(number: number, decimals: number): number {
  if (!decimals) return Math.trunc(number)
  // By way of the decimal text: 1.005 * 100 is 100.49999999999999 in binary.
  return Number(`${Math.round(Number(`${number}e${decimals}`))}e-${decimals}`)
}
