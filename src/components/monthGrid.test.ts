/*
 * Checks the size and the first and last day of month grids, then the week numbers of their rows,
 * for weeks that start on Monday or Sunday.
 */
import { describe, expect, it } from 'vitest'
import { dayText } from '@/core/dates'
import { monthGrid, weekNumber } from './monthGrid'

const monday = 1
const sunday = 7

describe('monthGrid', () => {
  // February 2021 begins on a Monday, so the 0 days before it become 7, and floor((7 + 28) / 7) +
  // 1 gives 6 weeks.
  it.each([
    ['a month of whole weeks has a week of each neighbour', 2021, 2, monday, 6, '2021-01-25', '2021-03-07'],
    ['a month within five weeks', 2024, 5, monday, 5, '2024-04-29', '2024-06-02'],
    ['a month that ends with a week', 2024, 3, monday, 6, '2024-02-26', '2024-04-07'],
    ['December goes on into the next year', 2024, 12, monday, 6, '2024-11-25', '2025-01-05'],
    ['a month that starts with a week, from Sunday', 2024, 9, sunday, 6, '2024-08-25', '2024-10-05'],
  ])('%s', (_, year, month, weekStart, weeks, first, last) => {
    const grid = monthGrid(year, month, weekStart)
    expect(grid).toHaveLength(weeks)
    expect([dayText(grid[0]![0]), dayText(grid.at(-1)![6])]).toEqual([first, last])
  })
})

// In the last case the row from 27 December 2026 has its Thursday on the 31st, day 365, hence week
// 53.
it.each([
  [2024, 1, monday, [52, 1, 2, 3, 4, 5]],
  [2020, 12, monday, [49, 50, 51, 52, 53]],
  [2022, 1, monday, [52, 1, 2, 3, 4, 5]],
  [2024, 1, sunday, [1, 2, 3, 4, 5]],
  [2026, 1, sunday, [1, 2, 3, 4, 5, 6]],
  [2027, 1, sunday, [53, 1, 2, 3, 4, 5]],
])('the weeks of %i-%i, from weekday %i, are %j', (year, month, weekStart, numbers) => {
  expect(monthGrid(year, month, weekStart).map(weekNumber)).toEqual(numbers)
})
