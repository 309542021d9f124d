/*
 * Runs the real `$http` against a simulated phone: the mocks of storage, notices, pages and
 * network read and write one shared `phone` object. Each test sets `answer`, which plays the
 * server, and `exchange` logs a request in `requests` before it asks `answer`, so tests can count
 * what really went out. `beforeEach` restores a session with the token "old" and empties the logs,
 * but `answer` stays until a test replaces it.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Exchange, NetworkType, RawResult } from '@/phone/network'

const phone = vi.hoisted(() => ({
  stored: new Map<string, unknown>(),
  network: '4g' as string,
  toasts: [] as string[],
  pages: [] as string[],
  offers: 0,
}))

vi.mock('@/phone/storage', () => ({
  storage: {
    get: (key: string) => phone.stored.get(key),
    set: (key: string, value: unknown) => phone.stored.set(key, value),
    remove: (key: string) => phone.stored.delete(key),
  },
  // `renewSession` calls `finally` on the result, so the promise of `run` has to be passed on.
  inOneTab: (_: string, run: () => unknown) => run(),
}))
vi.mock('@/phone/notices', () => ({ showToast: (text: string) => phone.toasts.push(text) }))
vi.mock('@/phone/pages', () => ({
  // With no page open, `askToLogIn` never finds the log-in page in the stack and relaunches
  // whenever no token is stored.
  currentPage: () => undefined,
  pageStack: { value: [] },
  relaunch: (path: string) => phone.pages.push(path),
}))
vi.mock('@/phone/network', () => ({
  getNetworkType: () => phone.network as NetworkType,
  exchange: (sent: Exchange) => {
    // `requests` is declared further down, which works because this body runs only once a test
    // makes a call.
    requests.push(sent)
    return answer(sent)
  },
}))
vi.mock('./config', () => ({
  appConfig: { BASE_API: 'https://a/', BASE_USER: 'https://u/', BASE_PROC: 'https://p/' },
  platformAppId: 'app',
}))
vi.mock('./realName', () => ({ offerRealNameCheck: () => phone.offers++ }))

/**
 * Loaded once for all tests, so the module's weak-network flag and its pending refresh are not
 * reset between them.
 */
const { $http } = await import('./http')

const requests: Exchange[] = []
let answer: (sent: Exchange) => Promise<RawResult>

const body = (data: unknown, statusCode = 200): RawResult => ({ statusCode, data, errMsg: 'request:ok' })
/**
 * Hands the results out in order and then keeps repeating the last: two results a and b answer
 * three calls with a, b, b.
 */
const replyWith = (...results: RawResult[]) =>
  (answer = async () => (results.length > 1 ? results.shift()! : results[0]!))
const isRefresh = ({ url }: Exchange) => url.endsWith('RefreshTokenByApp')

/** A server that accepts one token, and gives it out for the refresh token. */
const acceptOnly = (
  token: string,
  refresh = body({ code: 200, data: { accessToken: token, refreshToken: 'r2' } }),
) =>
  (answer = async (sent) => {
    // Comes before the token check, because the refresh call itself still carries the refused
    // token.
    if (isRefresh(sent)) return refresh
    const isValid = sent.headers?.Authorization === `Bearer ${token}`
    // The refusal is code 401 in a body under HTTP status 200. Echoing the address lets a test
    // match each reply to its call.
    return body(isValid ? { code: 200, data: sent.url } : { code: 401, message: '登录已过期' })
  })

beforeEach(() => {
  phone.stored = new Map<string, unknown>([
    ['token', 'old'],
    ['refreshToken', 'r1'],
    ['workReportInput', 'draft'],
  ])
  Object.assign(phone, { network: '4g', toasts: [], pages: [], offers: 0 })
  requests.length = 0
})

test('sends fields with capital first letters, the token and the address of the role', async () => {
  replyWith(body({ code: 200, data: [1] }))
  const data = { pageNo: 1, filter: { prjStatus: 2 }, note: 'A&B 50%' }
  // The reply has no `result`, so `call` fills it from `data`.
  expect(await $http.post({ method: 'api/x', data, baseURL: 'PROC' })).toMatchObject({
    data: [1],
    result: [1],
  })
  await $http.get({ method: 'api/x', data })

  const [posted, got] = requests as [Exchange, Exchange]
  expect(posted).toMatchObject({
    url: 'https://p/api/x',
    headers: { Authorization: 'Bearer old' },
    timeout: 8000,
  })
  // Only the top level gets capitals: `filter` turns into `Filter`, while `prjStatus` inside it
  // stays.
  expect(JSON.parse(posted.body as string)).toEqual({ PageNo: 1, Filter: { prjStatus: 2 }, Note: 'A&B 50%' })
  // Unescaped, the "&" would cut the note down to "A".
  expect(Object.fromEntries(new URL(got.url).searchParams)).toMatchObject({ PageNo: '1', Note: 'A&B 50%' })
})

test('what the server has not is undefined, and a list empty, however deep it lies', async () => {
  const rows = [
    { id: '1', planCode: null, endTime: '0001-01-01T00:00:00', team: [{ name: null, userList: null }] },
  ]
  replyWith(body({ code: 200, message: null, data: { items: rows, total: null }, result: null }))
  const { data, result } = await $http.post({ method: 'api/x' })
  // `toStrictEqual` also fails on a key that is there with the value undefined, so the keys
  // themselves must be gone.
  expect(data).toStrictEqual({ items: [{ id: '1', team: [{ userList: [] }] }] })
  // `call` fills only an undefined or "" `result`, so this holds only if the null was removed
  // before.
  expect(result).toBe(data)

  replyWith(body({ code: 200, data: null }))
  expect((await $http.post({ method: 'api/x' })).data).toBeUndefined()
})

test('all refused calls wait for one refresh and repeat once, also one that is answered late', async () => {
  let answerLate!: () => void
  const late = new Promise<void>((resolve) => (answerLate = resolve))
  // `acceptOnly` sets `answer` and also returns it; the next statement wraps that function to hold
  // back one reply.
  const accept = acceptOnly('new')
  answer = async (sent) => {
    if (sent.url.endsWith('late') && sent.headers?.Authorization === 'Bearer old') await late
    return accept(sent)
  }

  const lateCall = $http.post({ method: 'late' })
  const replies = await Promise.all(['a', 'b', 'c'].map((method) => $http.post({ method })))
  answerLate()

  expect(replies.map(({ data }) => data)).toEqual(['https://a/a', 'https://a/b', 'https://a/c'])
  expect((await lateCall).data).toBe('https://a/late')
  expect(requests.filter(isRefresh)).toHaveLength(1)
  // Four calls with the old token, one refresh and four repeats. The late call finds "new" in
  // storage when it is refused, so it repeats without a second refresh.
  expect(requests).toHaveLength(9)
  expect(phone.toasts).toEqual([])
  expect(phone.stored.get('refreshToken')).toBe('r2')
})

test('a refused refresh ends the session, keeps drafts and leads to the log-in page', async () => {
  vi.useFakeTimers()
  acceptOnly('new', body({ code: 500, message: '登录已过期，请重新登录' }))
  const calls = await Promise.allSettled(['a', 'b'].map((method) => $http.post({ method })))
  expect(calls.map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect([...phone.stored.keys()]).toEqual(['workReportInput'])
  // Both calls wait for the same refresh, which shows the toast; they then see that the session
  // has ended and fail without one of their own.
  expect(phone.toasts).toEqual(['登录已过期，请重新登录'])
  expect(phone.pages).toEqual([])
  // `RefreshToken` opens the log-in page from a timer of 2000 ms, hence the simulated clock.
  vi.advanceTimersByTime(2000)
  expect(phone.pages).toEqual(['/pages/login/login'])
  vi.useRealTimers()
})

test('a refresh without an answer fails the calls like any other, and the next call asks again', async () => {
  // Without a reply the session is not ended: both tokens stay stored and the shared refresh is
  // cleared, so the last call here can start a new one.
  acceptOnly('new', { errMsg: 'request:fail timeout' })
  const calls = await Promise.allSettled(['a', 'b'].map((method) => $http.post({ method })))
  expect(calls.map(({ status }) => status)).toEqual(['rejected', 'rejected'])
  expect(phone.toasts).toEqual([slow])
  acceptOnly('new')
  expect((await $http.post({ method: 'a' })).data).toBe('https://a/a')
})

test('a reply of a session that has ended since is dropped', async () => {
  // The same module instance that `http.ts` uses, so ending the session here is seen by the call
  // under way.
  const { endSession } = await import('./session')
  answer = async () => {
    endSession()
    return body({ code: 200, data: { name: 'the last user' } })
  }
  await expect($http.post({ method: 'api/x' })).rejects.toMatchObject({ code: 500 })
  expect(phone.toasts).toEqual([])
})

// `isUnanswered` needs both no reply object and a status of 502 or 504; a missing status counts as
// 504. The empty 403 has no reply object either, but its status shows a refusal.
test.each<[string, RawResult, boolean]>([
  ['no reply', { errMsg: 'request:fail' }, true],
  ['the page of a gateway that waited in vain', body('<html>', 504), true],
  ['a refusal', body({ code: 400, message: '无权限' }), false],
  ['a refusal without a body', body('', 403), false],
])('after %s the call may have been done: %#', async (_, result, isUnanswered) => {
  replyWith(result)
  await expect($http.post({ method: 'api/x' })).rejects.toMatchObject({ isUnanswered })
})

/**
 * Has to stand above the next table, which reads it while the file loads; the tests further up
 * read it only when they run.
 */
const slow = '当前网络不流畅，请检查网络后再试'
// `reportFailure` shows a message from code 400 up first of all. Without one, an `errorCode` or an
// empty 401 or 403 stays silent, and the rest gets the text for a timeout or the general one.
test.each<[string, RawResult, string[]]>([
  ['no reply in time', { errMsg: 'request:fail timeout' }, [slow]],
  ['no reply', { errMsg: 'request:fail' }, ['系统异常']],
  ['an error with a message', body({ code: 400, message: '无权限' }), ['无权限']],
  ['an error with a record as message', body({ code: 500, message: { a: 1 } }), ['{"a":1}']],
  ['an error without a message', body({ code: 500 }), ['系统异常']],
  ['an error whose code the page knows', body({ code: 500, errorCode: 'P0042' }), []],
  ['a web page in place of a reply', body('<html>', 502), ['系统异常']],
  ['403 without a body', body('', 403), []],
])('%s fails the call with the right toast', async (_, result, toasts) => {
  replyWith(result)
  await expect($http.post({ method: 'api/x' })).rejects.toBeInstanceOf(Error)
  expect(phone.toasts).toEqual(toasts)
  // No case here leads to a refresh: status 403 does so only together with a code in the body.
  expect(requests).toHaveLength(1)
})

test('without a network nothing is sent; without a token only what needs none', async () => {
  phone.network = 'none'
  await expect($http.post({ method: 'api/x' })).rejects.toMatchObject({ code: 500 })
  expect(phone.toasts).toEqual([slow])
  phone.network = '4g'
  phone.stored.delete('token')
  await expect($http.post({ method: 'api/x' })).rejects.toMatchObject({ message: '禁止请求,请重新登录' })
  // Here the page opens at once, without the delay that follows a refused refresh.
  expect(phone.pages).toEqual(['/pages/login/login'])
  expect(requests).toHaveLength(0)

  replyWith(body({ code: 200 }))
  await $http.get({ method: 'api/PublicMethod/GetAppVersion' })
  expect(requests[0]!.headers).not.toHaveProperty('Authorization')
})

test('a weak network is told of once until it is a good one again', async () => {
  replyWith(body({ code: 200 }))
  // "3g" warns, "2g" stays quiet, "4g" clears the flag, and the second "3g" warns again: two
  // toasts.
  for (const network of ['3g', '2g', '4g', '3g']) {
    phone.network = network
    await $http.post({ method: 'api/x' })
  }
  expect(phone.toasts).toEqual([slow, slow])
})

test('a mark for a missing real name offers the check and leaves the outcome', async () => {
  // The mark lies inside the payload while the reply's own code is 200, so the call still
  // succeeds.
  replyWith(body({ code: 200, data: { errorCode: 666 } }))
  await $http.post({ method: 'api/x' })
  expect(phone.offers).toBe(1)
})

test('a form without files goes out as text under a boundary of its own', async () => {
  replyWith(body({ code: 200 }))
  await $http.urlFileUpload({ method: 'api/x', data: { prjInfo: { id: 1 }, count: 2 } })
  const { headers, body: sent, timeout } = requests[0]!
  expect(timeout).toBe(40000)
  // `Response` splits the text by the boundary in the header, so this fails if header and body
  // disagree.
  const form = await new Response(sent, { headers: { 'Content-Type': headers!['Content-Type']! } }).formData()
  expect(Object.fromEntries(form)).toEqual({
    TextList: '[]',
    PrjInfo: '{"id":1}',
    Count: '2',
  })

  await expect($http.urlFileUpload({ method: 'api/x', fileShow: true })).rejects.toBeInstanceOf(Error)
  expect(phone.toasts).toEqual(['缺少二进制文档流'])
  // Still the one request of the first upload: `fileShow` without a file is refused before
  // anything is sent.
  expect(requests).toHaveLength(1)
})
