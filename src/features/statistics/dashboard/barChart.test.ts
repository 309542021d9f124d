/*
 * Checks the numbers and texts that the bar chart derives from its values: the axis, the labels on
 * the bars and those below them.
 */
import { expect, test } from 'vitest'
import { barAxis, barLabel, periodLabels } from './barChart'

// For the first row, 1.2 × 10 gives the end, 12, and 1.2 × 13 / 10, rounded up, the step, 2.
// Without values above zero, the fallbacks 20 and 5 apply.
test.each([
  [[0, 3, 10, 0, 0], 13, { min: 0, max: 12, interval: 2 }],
  [[0, 0], 0, { min: 0, max: 20, interval: 5 }],
  [[], 0, { min: 0, max: 20, interval: 5 }],
  [[0, 8], 8, { min: 0, max: 10, interval: 1 }],
  [[50, 100], 150, { min: 40, max: 120, interval: 18 }],
  // The lowest bar still has a height.
  [[4, 5], 9, { min: 3, max: 6, interval: 1 }],
  // Similar bars have several steps beside them.
  [Array(12).fill(100), 1200, { min: 80, max: 120, interval: 20 }],
])('bars of %o stand on an axis %o', (values, total, expected) => {
  expect(barAxis(values, total)).toEqual(expected)
})

test('a bar says its value, as far as there is room', () => {
  expect([0, 100, 101].map(barLabel)).toEqual(['', '100', '99+'])
})

test('rows are the months of a year, or the days of a month', () => {
  const rows = (length: number) => Array.from({ length }, (_, index) => ({ date: index + 1 }))
  expect(periodLabels(rows(12)).at(-1)).toBe('12月')
  expect(periodLabels(rows(31)).at(-1)).toBe('31日')
})
