/*
 * Checks that `exchange` and `fetchContent` limit the silence on the line and not the whole
 * duration. Fake timers let minutes pass at once, while a fake request and a fake `fetch` stand in
 * for the network. The tests move the clock and send progress or parts by hand.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { exchange, fetchContent } from './network'

let request: FakeRequest

/** Gives up as a browser does: counted from the start, also when the time is changed on the way. */
class FakeRequest extends EventTarget {
  upload = new EventTarget()
  status = 200
  responseText = '{"code":200}'
  #begin = performance.now()
  #timer?: ReturnType<typeof setTimeout>

  constructor() {
    super()
    // oxlint-disable-next-line typescript/no-this-alias -- the test acts as its network
    request = this
  }

  set timeout(time: number) {
    clearTimeout(this.#timer)
    // A time set at 30 s to 70 s leaves 40 s, since it counts from `#begin`.
    const rest = this.#begin + time - performance.now()
    this.#timer = setTimeout(() => this.dispatchEvent(new Event('timeout')), rest)
  }

  open() {}
  send() {}
}

beforeEach(() => {
  vi.useFakeTimers()
  vi.stubGlobal('XMLHttpRequest', FakeRequest)
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

test('photos may take long while they move, and the reply as well', async () => {
  const result = exchange({ method: 'POST', url: '/', body: 'photos', timeout: 40_000 })
  // Each progress comes 30 s after the last and moves the limit on, to 70, 100 and 130 s, so the
  // load at 90 s is in time.
  for (const line of [request.upload, request.upload, request]) {
    vi.advanceTimersByTime(30_000)
    line.dispatchEvent(new Event('progress'))
  }
  request.dispatchEvent(new Event('load'))
  expect(await result).toMatchObject({ statusCode: 200, data: { code: 200 } })
})

test('who hears nothing any more is told so in time', async () => {
  const result = exchange({ method: 'POST', url: '/', body: 'photos', timeout: 40_000 })
  vi.advanceTimersByTime(30_000)
  request.upload.dispatchEvent(new Event('progress'))
  vi.advanceTimersByTime(40_000)
  // The limit has passed at 70 s, and a promise settles only once: this late reply changes
  // nothing.
  request.dispatchEvent(new Event('load'))
  expect(await result).toEqual({ errMsg: 'request:fail timeout' })
})

test('a document may take long while its parts come, and fails when they stop', async () => {
  let line!: ReadableStreamDefaultController<Uint8Array>
  vi.stubGlobal('fetch', async (_: string, { signal }: { signal: AbortSignal }) => {
    const body = new ReadableStream({ start: (controller) => void (line = controller) })
    // As with a real `fetch`, an abort must also break off a body that is still being read.
    signal.addEventListener('abort', () => line.error(signal.reason))
    return new Response(body, { headers: { 'Content-Type': 'application/pdf' } })
  })
  const sendParts = async () => {
    // The parts take 150 s together, but each pause of 50 s stays below the 60 s that
    // `fetchContent` allows.
    for (let part = 0; part < 3; part++) {
      await vi.advanceTimersByTimeAsync(50_000)
      line.enqueue(new Uint8Array(10))
    }
  }
  const whole = fetchContent('/a.pdf')
  await sendParts()
  line.close()
  expect(await whole).toMatchObject({ size: 30, type: 'application/pdf' })

  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes.
  const broken = expect(fetchContent('/a.pdf')).rejects.toThrow('aborted')
  await sendParts()
  await vi.advanceTimersByTimeAsync(60_000)
  await broken
})
