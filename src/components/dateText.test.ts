/*
 * Checks dateParts and joinDate as a pair: a date text comes back in one fixed form, or empty when
 * it has too few numbers for the precision.
 */
import { expect, test } from 'vitest'
import { dateParts, joinDate } from './dateText'
import type { Precision } from './dateText'

// "8:30" has no four-digit year, so its numbers count as the time itself.
test.each<[text: string | null | undefined, precision: Precision, read: string]>([
  ['2026-03-05T08:09:10', 'day', '2026-03-05'],
  ['2026/3/5', 'day', '2026-03-05'],
  ['2026-03-05 08:09:10', 'minute', '2026-03-05 08:09'],
  ['2026-03-05T08:09:10', 'month', '2026-03'],
  ['2026-03-05T08:09:10', 'time', '08:09'],
  ['8:30', 'time', '08:30'],
  ['2026-03-05', 'minute', ''],
  ['2026-03-05', 'time', ''],
  ['', 'day', ''],
  [null, 'month', ''],
])('%s as a %s is "%s"', (text, precision, read) => {
  expect(joinDate(dateParts(text, precision), precision)).toBe(read)
})
