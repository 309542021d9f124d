import { roundNumber } from '@/components/numberText'

/** 100 times a fraction, without the noise of binary numbers: 0.07 is 7, not 7.000000000000001. */
const perCent = (fraction: number) => roundNumber(fraction * 100, 6)

/** "12.5%", or "12%" where only whole per cent count; empty without a share. */
export function shareText(fraction: number | undefined, { isWhole = false } = {}) {
  if (!fraction) return ''
  return `${isWhole ? Math.trunc(perCent(fraction)) : perCent(fraction)}%`
}

/** The same with two decimals. */
export const exactShareText = (fraction?: number) =>
  fraction ? `${roundNumber(perCent(fraction), 2).toFixed(2)}%` : '0.0%'
