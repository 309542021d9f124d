/*
 * Tests useRecord with loads that are mostly settled by hand. slowRecord collects them in calls,
 * in the order they were made; calls[0] is the one that useRecord starts on creation, so the first
 * refresh is calls[1]. The mocked onShow keeps the latest callback in show, and calling it stands
 * for coming back to the page.
 */
import { expect, test, vi } from 'vitest'

let show: () => unknown
const showOutdated = vi.fn()
// The factory reads showOutdated when the mocked module is first loaded, so the modules that need
// it are imported further down, after the const is set.
vi.mock('@/phone/notices', () => ({ showOutdated }))
vi.mock('@/phone/pages', () => ({
  currentPage() {},
  onPullDownRefresh() {},
  onShow: (run: () => unknown) => (show = run),
  usePage() {},
}))
vi.mock('./http', () => ({
  CallFailure: class extends Error {
    code: number
    constructor({ code }: { code: number }) {
      super()
      this.code = code
    }
  },
}))

const { CallFailure } = await import('./http')
const { lostReplies } = await import('./reloadOnShow')
const { useRecord } = await import('./useRecord')

function slowRecord() {
  const calls: { answer: (name: string) => void; fail: (error?: Error) => void }[] = []
  const record = useRecord(
    () =>
      new Promise<{ name: string }>((resolve, reject) =>
        calls.push({
          answer: (name) => resolve({ name }),
          fail: (error = new Error('slow')) => reject(error),
        }),
      ),
  )
  return { record, calls }
}

test('a reply that was overtaken changes nothing, whether it succeeds or fails, and who waits for it gets the newest', async () => {
  const { record, calls } = slowRecord()
  const overtaken = record.refresh()
  void record.refresh()
  calls[1]!.fail()
  calls[0]!.answer('first')
  await new Promise((resolve) => setTimeout(resolve))
  // Neither old reply may touch the record; even isLoading stays true, as only the newest request
  // resets it.
  expect(record).toMatchObject({ data: undefined, isLoading: true, hasFailed: false })
  calls[2]!.answer('last')
  await overtaken
  expect(record).toMatchObject({ data: { name: 'last' }, isLoading: false, hasFailed: false })
})

test('a failed reload leaves the record in view', async () => {
  const { record, calls } = slowRecord()
  calls[0]!.answer('first')
  await vi.waitFor(() => expect(record.isLoading).toBe(false))
  const reload = record.refresh()
  calls[1]!.fail()
  await expect(reload).rejects.toThrow('slow')
  expect(record).toMatchObject({ data: { name: 'first' }, isLoading: false, hasFailed: true })
})

test('what the server refuses to give again is gone from view', async () => {
  const { record, calls } = slowRecord()
  calls[0]!.answer('first')
  await vi.waitFor(() => expect(record.isLoading).toBe(false))
  const reload = record.refresh()
  calls[1]!.fail(new CallFailure({ code: 400 }))
  await expect(reload).rejects.toThrow()
  // Code 400 clears the data, while the plain error in the test before left it in place.
  expect(record).toMatchObject({ data: undefined, hasFailed: true })
})

test('of a reply of the server the payload is the record', async () => {
  // Has a code but no result, and isReply needs both to take something for a reply.
  const result = { code: 'A002' }
  const record = useRecord(async () => ({ code: 200, data: result, result }))
  await vi.waitFor(() => expect(record.data).toEqual(result))
})

test('after a lost reply it loads anew when the page is shown, and says so when that fails', async () => {
  const { record, calls } = slowRecord()
  calls[0]!.answer('first')
  await vi.waitFor(() => expect(record.isLoading).toBe(false))
  void show()
  expect(calls).toHaveLength(1)

  lostReplies.count++
  const shown = show()
  calls[1]!.fail()
  await expect(shown).rejects.toThrow('slow')
  expect(showOutdated).toHaveBeenCalled()

  // After the failed load the reply still counts as lost, so showing the page loads again without
  // a new loss; the success then ends this.
  const shownAgain = show()
  calls[2]!.answer('second')
  await shownAgain
  void show()
  expect(calls).toHaveLength(3)
})
