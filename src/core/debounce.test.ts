/*
 * Moves a fake clock to the edges of the 300 ms wait, to tell the two helpers apart: one runs
 * after a burst, the other at its start. `debounceIe` compares readings of `performance.now`, so
 * the fake timers must drive that clock too.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { debounce, debounceIe } from './debounce'

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

test('debounce runs once, after the last call and with its arguments', () => {
  const search = vi.fn<(text: string) => void>()
  const searchLater = debounce(search)

  for (const text of ['a', 'ab', 'abc']) {
    searchLater(text)
    // One millisecond short of the wait, so each further call still cancels the timer before it.
    vi.advanceTimersByTime(299)
  }
  expect(search).not.toHaveBeenCalled()

  vi.advanceTimersByTime(1)
  expect(search.mock.calls).toEqual([['abc']])
})

test('debounceIe runs the first of a burst at once, and runs again after a pause', () => {
  const send = vi.fn<(text: string) => void>()
  const tap = (text: string) => debounceIe('send', () => send(text))

  tap('first')
  expect(send).toHaveBeenCalledOnce()

  // Dropped taps count as well: the last comes 897 ms after the first, but only 299 ms after the
  // one before.
  for (let i = 0; i < 3; i++) {
    vi.advanceTimersByTime(299)
    tap('too soon')
  }
  vi.advanceTimersByTime(300)
  tap('second')
  expect(send.mock.calls).toEqual([['first'], ['second']])
})

test('debounceIe lets different actions run side by side', () => {
  const done: string[] = []
  debounceIe('save', () => done.push('save'))
  debounceIe('remove', () => done.push('remove'))
  expect(done).toEqual(['save', 'remove'])
})
