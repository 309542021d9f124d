/*
 * Checks that `toJpeg` gives up on a silent worker and ends it.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { toJpeg } from './jpeg'

afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('a worker that the browser has ended holds nobody up', async () => {
  vi.useFakeTimers()
  const terminate = vi.fn()
  // It never answers, so only the time limit in `toJpeg` can settle the promise.
  const Ended = class {
    addEventListener() {}
    postMessage() {}
    terminate = terminate
  }
  vi.stubGlobal('Worker', Ended)
  const jpeg = toJpeg(new File([], '铭牌.png'), 1)
  await vi.advanceTimersByTimeAsync(60_000)
  expect(await jpeg).toBeUndefined()
  expect(terminate).toHaveBeenCalled()
})
