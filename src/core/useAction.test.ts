/*
 * Checks how `useAction` tells a refusal from a call without an answer, and what it then asks,
 * sends again or shows. Pages, notices and `./http` are replaced, and `user` holds how many
 * questions came, what the user answers and which message is on the screen. The tests run an
 * action that fails in a chosen way, mostly run it again, and look at `user` or the calls of the
 * action. They share `user`, so `beforeEach` sets it back.
 */
import { beforeEach, expect, test, vi } from 'vitest'

const user = vi.hoisted(() => ({ questions: 0, agrees: true, reads: '' }))
// `usePage` and `currentPage` both give undefined, so `useAction` takes its page for the current
// one and, without `reload`, calls the empty `refreshPage`.
vi.mock('@/phone/pages', () => ({
  usePage() {},
  keepPage: (_: unknown, work: () => unknown) => work(),
  currentPage() {},
  refreshPage() {},
}))
vi.mock('@/phone/notices', () => ({
  hideToast: () => (user.reads = ''),
  showToast: (message: string) => (user.reads = message),
  showOutdated: (outcome: string) => (user.reads = `${outcome}，内容未更新`),
  ask: async () => (user.questions++, user.agrees),
}))
vi.mock('./http', () => ({
  CallFailure: class extends Error {
    reply: { message?: string }
    isUnanswered: boolean
    constructor(reply: { message?: string }, isUnanswered: boolean) {
      super(reply.message)
      this.reply = reply
      this.isUnanswered = isUnanswered
    }
  },
}))

const { CallFailure } = await import('./http')
const { repeatable } = await import('./repeatable')
const { useAction } = await import('./useAction')

beforeEach(() => Object.assign(user, { questions: 0, agrees: true, reads: '' }))

const lost = new CallFailure({}, true)
const refused = new CallFailure({ message: '没有权限' }, false)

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
  // One failed call and two that succeed. In the first case the agreed second run takes 'a' out of
  // doubt, so the third asks nothing and the count stays 1.
  expect(send).toHaveBeenCalledTimes(3)
})

test('what the user does not send again has failed, and is asked for at the next try', async () => {
  const send = failingOnce(lost)
  const action = useAction(send)
  await expect(action.run('a')).rejects.toBe(lost)
  user.agrees = false
  // Declining throws the failure kept from the first run before the action is called, and leaves
  // it in doubt, so the next run asks a second time.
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

test('what got no answer stays in doubt, whatever is sent in between', async () => {
  const action = useAction(failingOnce(lost))
  await expect(action.run('a')).rejects.toBe(lost)
  // Doubt is kept by the JSON of the arguments: success with 'b' clears nothing of 'a'.
  await action.run('b')
  await action.run('a')
  expect(user.questions).toBe(1)
})

test('the state that the server has tells whether an action without an answer is done', async () => {
  const server = { state: '' }
  let shown = ''
  const reload = vi.fn(async () => void (shown = server.state))
  const send = vi.fn(async (state: string) => {
    server.state = state
    throw lost
  })
  const action = useAction(send, { reload, isDone: (state) => shown === state })
  await action.run('a')

  // While the server can't be asked, nobody knows: the next try asks it first, and sends nothing twice.
  reload.mockRejectedValueOnce(refused).mockRejectedValueOnce(refused)
  // The first rejection hits the look after sending 'b', which leaves 'b' in doubt. The second
  // hits the look before the next try, and its error comes out before `send` is reached. The third
  // run finds 'b' on the server and ends without sending.
  await expect(action.run('b')).rejects.toBe(lost)
  await expect(action.run('b')).rejects.toBe(refused)
  await action.run('b')
  expect(send.mock.calls).toEqual([['a'], ['b']])

  // It came too early, and says nothing about another change.
  send.mockRejectedValueOnce(lost)
  // The rejection replaces the body of `send`, so the server still has 'b' and 'c' stays in doubt.
  await expect(action.run('c')).rejects.toBe(lost)
  server.state = 'c'
  await action.run('c')
  await action.run('d')
  expect(send.mock.calls.slice(2)).toEqual([['c'], ['d']])
  expect(user.questions).toBe(0)
})

test.each([
  { what: 'succeeded', send: async () => {}, reads: '操作成功，内容未更新' },
  {
    what: 'been refused',
    send: () => Promise.reject(refused),
    reads: '没有权限，内容未更新',
  },
])('an action has $what, though the page can’t show it', async ({ send, reads }) => {
  const run = vi.fn(send)
  const action = useAction(run, { reload: () => Promise.reject(lost), isDone: () => true })
  await action.run().catch(() => {})
  expect(user.reads).toBe(reads)
  await action.run().catch(() => {})
  // The second run sends again although `isDone` gives true, as that is consulted only after a
  // call without an answer.
  expect(run).toHaveBeenCalledTimes(2)
})

test('a call that may be sent twice has succeeded, too, if the server has the change', async () => {
  const send = () => repeatable(Promise.reject(new CallFailure({}, true)))
  // The test fails if `run` rejects, so it needs no `expect`.
  await useAction(send, { isDone: () => true }).run()
})

test('what the server refuses has failed, though it has the like already', async () => {
  const options = { isDone: () => true }
  await expect(useAction(failingOnce(refused), options).run('a')).rejects.toBe(refused)
})
