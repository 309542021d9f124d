/*
 * Checks the wording of ages against a clock stopped at noon, local time, on 15 June 2024.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest'
import { relativeTime } from './relativeTime'

beforeAll(() => {
  vi.useFakeTimers({ now: new Date(2024, 5, 15, 12, 0, 0) })
})
afterAll(() => {
  vi.useRealTimers()
})

// 400 days make one year of 360; a text without digits matches no period.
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
