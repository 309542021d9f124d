/*
 * Checks the first day of each search range, including month ends: a month before 31 March 2025 is
 * 28 February.
 */
import { expect, test } from 'vitest'
import { setUpRange } from './setUpTimes'

test.each([
  ['今日', '2025-03-05', '2025-3-5'],
  ['近一周', '2025-03-05', '2025-02-27'],
  ['近三十天', '2025-03-31', '2025-2-28'],
  ['近三十天', '2025-01-10', '2024-12-10'],
  ['近一年', '2024-02-29', '2023-2-28'],
  ['近三年', '2025-03-05', '2022-3-5'],
])('%s, seen from %s, begins on %s', (text, today, start) => {
  // Noon without a zone is local time, so the day holds in every time zone.
  expect(setUpRange(text, new Date(`${today}T12:00`)).searchBeginTime).toBe(start)
})

test('without a choice no day is asked for', () => {
  expect(setUpRange(undefined)).toEqual({ searchBeginTime: '', searchEndTime: '' })
})
