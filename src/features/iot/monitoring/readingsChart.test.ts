import { expect, test } from 'vitest'
import { windowAfterMore } from './readingsChart'

// The window spans 9 / now: from 10 to 20 readings it is 45 wide and ends at 10 / 20 = 50, so it
// starts at 5. With 0 before, the end falls back to the width, 90.
test.each([
  [10, 20, { start: 5, end: 50 }],
  [20, 30, { start: 36.67, end: 66.67 }],
  [10, 12, { start: 8.33, end: 83.33 }],
  // Nothing was there before, or nothing has come.
  [0, 10, { start: 0, end: 90 }],
  [10, 10, { start: 10, end: 100 }],
])('a chart of %i readings that grows to %i shows %o', (before, now, expected) => {
  // Rounded, as thirds such as 20 / 30 have no exact decimal to compare with.
  const { start, end } = windowAfterMore(before, now)
  expect({ start: Number(start.toFixed(2)), end: Number(end.toFixed(2)) }).toEqual(expected)
})
