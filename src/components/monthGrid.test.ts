import { describe, expect, it } from 'vitest'
import { dayText } from '@/core/dates'
import { monthGrid, weekNumber } from './monthGrid'

const monday = 1
const sunday = 7

describe('monthGrid', () => {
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

it.each([
  ['2024-01-01', 1],
  ['2024-01-08', 2],
  ['2024-12-30', 1],
  ['2020-12-28', 53],
  ['2022-01-03', 1],
  ['2026-07-27', 31],
])('the week of %s is number %i', (day, number) => {
  expect(weekNumber(new Date(`${day}T00:00`))).toBe(number)
})
