/*
 * Pins both shapes of `generate`'s result under a clock frozen at 08:09:10 on 5 January 2024,
 * local time.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { generate } from './generate'

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2024, 0, 5, 8, 9, 10) })
})
afterEach(() => {
  vi.useRealTimers()
})

test('gives the time in mode "1"', () => {
  expect(generate('', '1')).toBe('2024/01/05 08:09:10')
  expect(generate('ga', 1)).toBe('2024/01/05 08:09:10')
})

test('gives an id with its prefix, the time and four digits', () => {
  expect(generate('ga')).toMatch(/^ga20240105080910\d{4}$/)
  expect(generate('')).toMatch(/^SH20240105080910\d{4}$/)
})

test('ids made in the same second differ', () => {
  // The clock stands still, so only the counter differs: 10,000 is as many ids as its four digits
  // can tell apart.
  const ids = Array.from({ length: 10_000 }, () => generate('ga'))
  expect(new Set(ids).size).toBe(ids.length)
})
