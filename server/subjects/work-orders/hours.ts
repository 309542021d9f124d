import { total } from '../../core/hundredths'
import type { ClockPair } from './tables'

/** The hours from one time to another, to the hundredth. */
export const hoursBetween = (start: string, end: string) =>
  Math.round((Date.parse(end) - Date.parse(start)) / 36_000) / 100

/** The hours of all pairs that have their sign-out. */
export const sumHours = (pairs: Pick<ClockPair, 'clockTime'>[]) =>
  total(pairs.map(({ clockTime }) => clockTime))
