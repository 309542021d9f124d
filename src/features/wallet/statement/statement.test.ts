/*
 * Checks how statement entries are grouped by month and day, and which dates a named period
 * covers. The entries are built from a time alone, and the periods get a fixed day, so no result
 * depends on the clock.
 */
import { expect, test } from 'vitest'
import type { StatementEntry } from '../records'
import { groupEntries, monthText, periodOf } from './statement'

/**
 * The month comes from the first seven characters of the time. The cast lets the other fields stay
 * out, as grouping doesn't read them.
 */
const entry = (createTime: string, circumference = 'Sat') =>
  ({ createTime, circumference, month: createTime.slice(0, 7) }) as StatementEntry

test('the entries of a day stand together, also when another page has brought them', () => {
  // The last row goes back to 5 December after one of November, and must join the group that is
  // there already.
  const rows = ['2026-12-06 09:00:00', '2026-12-05 18:00:00', '2026-11-05 08:00:00', '2026-12-05 07:00:00']
  const groups = groupEntries(rows.map((time) => entry(time)))
  expect(
    groups.map(({ month, days }) => [month, days.map(({ day, entries }) => [day, entries.length])]),
  ).toEqual([
    [
      '2026-12',
      [
        ['06', 1],
        ['05', 2],
      ],
    ],
    ['2026-11', [['05', 1]]],
  ])
  expect(groups[0]!.days[0]!.weekday).toBe('周六')
  expect(monthText(groups[0]!.month)).toBe('2026年12月')
})

// A time of only "2026-12" has nothing at characters 8 and 9, so the day becomes empty instead of
// failing.
test('an entry without a day has a group of its own', () => {
  expect(groupEntries([entry('2026-12', '')])[0]!.days).toMatchObject([{ day: '', weekday: '' }])
})

// Only the week has its days padded with zeros. The last row has no 31 February to go back to, and
// ends on the month's last day.
test.each([
  ['today', '2027-01-15', '2027-1-15', '2027-1-15'],
  ['week', '2027-01-15', '2027-01-09', '2027-01-15'],
  ['month', '2027-01-15', '2026-12-15', '2027-1-15'],
  ['threeMonths', '2027-01-15', '2026-10-15', '2027-1-15'],
  ['sixMonths', '2027-01-15', '2026-7-15', '2027-1-15'],
  ['month', '2027-03-31', '2027-2-28', '2027-3-31'],
])('%s on %s begins on %s', (period, today, startTime, endTime) => {
  // Noon without a zone is local time, so the date is the same wherever the test runs.
  expect(periodOf(period, new Date(`${today}T12:00`))).toEqual({ startTime, endTime })
})
