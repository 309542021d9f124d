/*
 * Checks the date helpers against a clock frozen at noon on 15 June 2024, so that the elapsed
 * times come out the same on every run. The period tests pass a day of their own instead.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { presetDateRange, relativeTime, timeSplice } from './dates'

beforeAll(() => {
  vi.useFakeTimers({ now: new Date(2024, 5, 15, 12, 0, 0) })
})
afterAll(() => {
  vi.useRealTimers()
})

// A time without digits gives an invalid date, and NaN reaches no period, hence 刚刚. Thirty days
// already make a month: 16 May is 1月前.
test.each([
  ['2024-06-15T11:59:01', '刚刚'],
  ['2024-06-15 11:59:00', '1分钟前'],
  ['2024-06-15T10:30:00.1234567', '1小时前'],
  ['2024-06-15', '12小时前'],
  ['2024/06/13 12:00', '2天前'],
  ['2024-06-01T12:00:00', '2周前'],
  ['2024-05-16T12:00:00', '1月前'],
  ['2023-05-12T12:00:00', '1年前'],
  ['2024-06-15T12:00:01', ''],
  ['', ''],
  [null, ''],
  ['不详', '刚刚'],
])('%s was %s', (time, text) => {
  expect(relativeTime(time)).toBe(text)
})

// With `custom`, `code` is a position: 5 and 13 cut "01-05 08" out of the trimmed text.
test.each([
  [{ code: '1', replce: '/' }, '2024/01/05'],
  [{ code: '2' }, '08:09:10'],
  [{ code: '3' }, '09'],
  [{ code: '4', replce: '.' }, '01.05'],
  [{ code: '5' }, '2024'],
  [{ code: 6 }, '08:09'],
  [{ code: '7', replce: '年' }, '2024年01'],
  [{ code: 8 }, '2024-01-05 08:09'],
  [{}, '2024-01-05 08:09'],
  [{ code: 5, custom: 13 }, '01-05 08'],
])('timeSplice with %o gives %s', (options, text) => {
  expect(timeSplice({ time: ' 2024-01-05T08:09:10.123 ', ...options })).toBe(text)
})

test('timeSplice of no time is empty', () => {
  expect(timeSplice({ time: null, code: '1' })).toBe('')
})

// Code 1 looks ahead and starts tomorrow. Code 6 goes back 365 days, which from 29 February 2024
// is 1 March 2023.
test.each([
  ['0', '2024-2-29 0:0:0', '2024-2-29 23:59:59'],
  ['1', '2024-3-1 0:0:0', '2024-3-7 23:59:59'],
  [4, '2024-2-22 0:0:0', '2024-2-29 23:59:59'],
  [6, '2023-3-1 0:0:0', '2024-2-29 23:59:59'],
])('period %s of a leap day is from %s to %s', (code, start, end) => {
  expect(presetDateRange(code, new Date(2024, 1, 29, 15))).toEqual([start, end])
})
