import { beforeEach, expect, test, vi } from 'vitest'

const user = vi.hoisted(() => ({ questions: 0, agrees: true, reads: '' }))
vi.mock('@/phone/pages', () => ({
  usePage() {},
  keepPage: (_: unknown, work: () => unknown) => work(),
  refreshPage() {},
}))
vi.mock('@/phone/notices', () => ({
  hideToast: () => (user.reads = ''),
  showToast: (message: string) => (user.reads = message),
  ask: async () => (user.questions++, user.agrees),
}))
vi.mock('./http', () => ({
  CallFailure: class extends Error {
    isUnanswered: boolean
    constructor(_: object, isUnanswered: boolean) {
      super()
      this.isUnanswered = isUnanswered
    }
  },
}))

const { CallFailure } = await import('./http')
const { repeatable } = await import('./repeatable')
const { useAction } = await import('./useAction')

beforeEach(() => Object.assign(user, { questions: 0, agrees: true, reads: '' }))

const lost = new CallFailure({}, true)
const refused = new CallFailure({}, false)

/** An action whose first run fails. */
const failingOnce = (failure: Error) =>
  vi.fn(async (_name: string) => {}).mockImplementationOnce(() => Promise.reject(failure))

test.each([
  { what: 'the same after no answer', failure: lost, next: 'a', questions: 1 },
  { what: 'something else after no answer', failure: lost, next: 'b', questions: 0 },
  { what: 'the same after a refusal', failure: refused, next: 'a', questions: 0 },
])('$what: $questions questions', async ({ failure, next, questions }) => {
  const send = failingOnce(failure)
  const action = useAction(send)
  await expect(action.run('a')).rejects.toBe(failure)
  await action.run(next)
  await action.run(next)
  expect(user.questions).toBe(questions)
  expect(send).toHaveBeenCalledTimes(3)
})

test('what the user does not send again has failed, and is asked for at the next try', async () => {
  const send = failingOnce(lost)
  const action = useAction(send)
  await expect(action.run('a')).rejects.toBe(lost)
  user.agrees = false
  await expect(action.run('a')).rejects.toBe(lost)
  expect(action.isRunning).toBe(false)
  expect(send).toHaveBeenCalledTimes(1)
  user.agrees = true
  await action.run('a')
  expect(user.questions).toBe(2)
})

test('what a try has said goes with the next one, which may lead to another page', async () => {
  const action = useAction(failingOnce(refused))
  await expect(action.run('a')).rejects.toBe(refused)
  user.reads = '系统异常'
  await action.run('a')
  expect(user.reads).toBe('')
})

test('what the server has tells whether an action without an answer is done', async () => {
  const server = new Set<string>()
  const reload = vi.fn(async () => {})
  const send = vi.fn(async (name: string) => {
    server.add(name)
    throw lost
  })
  const action = useAction(send, { reload, isDone: (name) => server.has(name) })
  await action.run('a')

  // While the server can't be asked, nobody knows: the next try asks it first, and sends nothing twice.
  reload.mockRejectedValueOnce(refused).mockRejectedValueOnce(refused)
  await expect(action.run('b')).rejects.toBe(lost)
  await expect(action.run('b')).rejects.toBe(refused)
  await action.run('b')
  expect(send.mock.calls).toEqual([['a'], ['b']])
  expect(user.questions).toBe(0)
})

test('a call that may be sent twice has succeeded, too, if the server has the change', async () => {
  const send = () => repeatable(Promise.reject(new CallFailure({}, true)))
  await useAction(send, { isDone: () => true }).run()
})

test('what the server refuses has failed, though it has the like already', async () => {
  const options = { isDone: () => true }
  await expect(useAction(failingOnce(refused), options).run('a')).rejects.toBe(refused)
})
