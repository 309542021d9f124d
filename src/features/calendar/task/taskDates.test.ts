/*
 * Checks the earliest day on which a task may start and the text of its times, with today fixed at
 * 2026-12-31 so that the next day falls into a new year.
 */
import { expect, test } from 'vitest'
import { earliestStart, timesText } from './taskDates'

test.each([
  ['a task of its own begins today', undefined, '2026-12-31'],
  ['a step after a past task does, too', '2026-12-30', '2026-12-31'],
  ['a step after one of today begins on the next day', '2026-12-31', '2027-01-01'],
  ['a step after a coming one as well', '2027-02-28', '2027-03-01'],
])('%s', (_, lastStartDate, first) => {
  expect(earliestStart(lastStartDate, '2026-12-31')).toBe(first)
})

// An endDate wins over time1: the fourth row shows both days and no 08:30.
test.each([
  [{ startDate: '2026-03-05' }, '2026-03-05'],
  [{ startDate: '2026-03-05', time1: '08:30' }, '2026-03-05  08:30'],
  [{ startDate: '2026-03-05', time1: '08:30', time2: '10:00' }, '2026-03-05  08:30 ~ 10:00'],
  [{ startDate: '2026-03-05', endDate: '2026-03-07', time1: '08:30' }, '2026-03-05 ~ 2026-03-07'],
  [{ startDate: '' }, ''],
])('%j reads %s', (times, text) => {
  expect(timesText(times)).toBe(text)
})
