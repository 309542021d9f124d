import { exchange, getNetworkType } from '@/phone/network'
import type { Exchange, RawResult } from '@/phone/network'
import { showToast } from '@/phone/notices'
import { currentPage, pageStack, relaunch } from '@/phone/pages'
import type { Page } from '@/phone/pages'
import { inOneTab, storage } from '@/phone/storage'
import { appConfig, platformAppId } from './config'
import { received } from './received'
import { lostReplies } from './reloadOnShow'
import { repeatable } from './repeatable'
import { offerRealNameCheck } from './realName'
import type { ServerReply, TokenPair } from './records'
import { endSession, session, storedRefreshToken, storedToken } from './session'

const requestMessages = {
  5000: '系统异常',
  5001: '禁止请求',
  5002: '禁止请求,请重新登录',
  5003: '缺少二进制文档流',
  1001: '当前网络不流畅，请检查网络后再试',
}

const tokenFreePaths = [
  'authApi/auth/GetVerificationCode',
  'authApi/auth/GetAppAuthCode',
  'authApi/auth/RegisterByApp',
  'authApi/auth/Register',
  'authApi/QelSysCorp/GetQelSysCorpList',
  'api/PublicMethod/GetAppVersion',
]

const loginPage = '/pages/login/login'

type Role = 'API' | 'USER' | 'PROC' | 'WORK'
type Fields = Record<string, unknown>

export interface RequestOptions {
  /** The server path, without base address and leading "/". */
  method: string
  /** The fields; the first letter of each becomes a capital on the way. */
  data?: object
  baseURL?: Role
}

export interface UploadOptions extends RequestOptions {
  /** Each file's form field and its address on the phone. */
  file?: { name: string; uri: string }[]
  /** The upload makes no sense without a file. */
  fileShow?: boolean
  onProgressUpdate?: (event: ProgressEvent) => void
}

/** A call that failed. The user has been told already, so a page only has to end what it was doing. */
export class CallFailure extends Error {
  readonly code?: number
  readonly errorCode?: string
  /** The same call may be sent again without a question. */
  readonly isRepeatable?: boolean

  constructor(
    readonly reply: Partial<ServerReply> & { errMsg?: string },
    /** The call went out, but nobody knows whether the server has done it. */
    readonly isUnanswered = false,
  ) {
    super(typeof reply.message === 'string' ? reply.message : reply.errMsg)
    this.code = reply.code
    this.errorCode = reply.errorCode
  }
}

interface Prepared {
  url: string
  fields?: Fields
  token: string
  headers: Record<string, string>
}

type Send = (call: Prepared) => Promise<RawResult>

export const $http = {
  get: <Data>(options: RequestOptions) =>
    repeatable(
      call<Data>(options, ({ url, fields, headers }) =>
        transfer({ method: 'GET', url: fields ? `${url}?${toQuery(fields)}` : url, headers, timeout: 8000 }),
      ),
    ),
  post: <Data>(options: RequestOptions) => call<Data>(options, sendJson('POST')),
  put: <Data>(options: RequestOptions) => call<Data>(options, sendJson('PUT')),
  delete: <Data>(options: RequestOptions) => call<Data>(options, sendJson('DELETE')),

  async urlFileUpload<Data>({
    file = [],
    fileShow = false,
    onProgressUpdate,
    data,
    ...options
  }: UploadOptions) {
    if (fileShow && !file.length) {
      showToast(requestMessages[5003])
      throw new CallFailure({ code: 500, message: requestMessages[5003] })
    }
    return call<Data>({ ...options, data: { textList: [], ...data } }, async ({ url, fields, headers }) => {
      const form = file.length ? await toFormData(fields!, file) : toFormText(fields!)
      return transfer({
        method: 'POST',
        url,
        headers: { ...headers, ...form.headers },
        body: form.body,
        timeout: 40000,
        onProgress: onProgressUpdate,
      })
    })
  },
}

interface CallState {
  /** The page that was on top when the call was made. */
  page?: Page
  isRepeat?: boolean
}

async function call<Data>(
  options: RequestOptions,
  send: Send,
  { page = currentPage(), isRepeat = false }: CallState = {},
): Promise<ServerReply<Data>> {
  const prepared = beforeRequest(options)
  const { ended } = session
  const result = await send(prepared)
  const reply = toReply(result)
  if (session.ended !== ended) throw new CallFailure({ code: 500, message: requestMessages[5002] })

  if (String(markIn(reply)) === '666') void offerRealNameCheck(page)
  if (asksForRefresh(result) && !isRepeat) {
    await renewSession(prepared.token)
    if (session.ended !== ended) throw new CallFailure(reply ?? result)
    return call(options, send, { page, isRepeat: true })
  }
  if (reply && reply.code >= 200 && reply.code < 300) {
    if (isEmpty(reply.result)) reply.result = reply.data
    return reply as ServerReply<Data>
  }
  reportFailure(result)
  const isUnanswered = !reply && isLost(result)
  if (isUnanswered) lostReplies.count++
  throw new CallFailure(reply ?? result, isUnanswered)
}

/** No reply came, or a gateway gave one in place of the server. */
const isLost = ({ statusCode = 504 }: RawResult) => [502, 504].includes(statusCode)

function beforeRequest({ method, data, baseURL = 'API' }: RequestOptions): Prepared {
  const network = getNetworkType()
  if (network === 'none') {
    toastFailure(requestMessages[1001])
    throw new CallFailure({ errMsg: 'timeout', code: 500 })
  }
  warnOnce(network !== '4g')

  const token = storedToken()
  if (!token && !tokenFreePaths.includes(method)) {
    askToLogIn()
    throw new CallFailure({ code: 500, message: requestMessages[5002] })
  }
  if (!method) throw new CallFailure({ code: 500, message: requestMessages[5001] })
  return {
    url: appConfig[`BASE_${baseURL}`] + method,
    fields: data && capitalised(data),
    token,
    headers: token ? { Authorization: `Bearer ${token}` } : {},
  }
}

let isWarned = false

/** Tells of a weak network once until it is a good one again. Calls go on, so the page stays free for taps. */
function warnOnce(isWeak: boolean) {
  if (isWeak && !isWarned) showToast(requestMessages[1001], { duration: 3000 })
  isWarned = isWeak
}

const transfer = async (request: Exchange) => received(await exchange(request))

const sendJson =
  (method: string): Send =>
  ({ url, fields, headers }) =>
    transfer({
      method,
      url,
      headers: { 'Content-Type': 'application/json;charset=UTF-8', ...headers },
      body: fields && JSON.stringify(fields),
      timeout: 8000,
    })

function asksForRefresh(result: RawResult) {
  const code = toReply(result)?.code
  return result.statusCode === 401 || (!!code && (result.statusCode === 403 || code === 401 || code === 403))
}

let renewal: Promise<void> | undefined

/** All calls that were refused meanwhile wait for the same refresh, and those of the app's other tabs, too. */
const renewSession = (refusedToken: string) =>
  (renewal ??= inOneTab('session', () => RefreshToken(refusedToken)).finally(() => (renewal = undefined)))

async function RefreshToken(refusedToken: string) {
  // Another call or another tab may have renewed it since.
  if (storedToken() !== refusedToken) return
  const refreshToken = storedRefreshToken()
  if (!refreshToken) {
    endSession()
    askToLogIn()
    throw new CallFailure({ code: 500, message: requestMessages[5002] })
  }
  const options = { method: 'authApi/auth/RefreshTokenByApp', data: { appId: platformAppId, refreshToken } }
  const result = await sendJson('POST')(beforeRequest({ ...options, baseURL: 'USER' }))
  // The answer is for a session that has been replaced or has ended meanwhile.
  if (storedRefreshToken() !== refreshToken) return

  const reply = toReply(result)
  const pair = reply?.data as TokenPair | undefined
  if (pair?.accessToken) {
    storage.set('refreshToken', pair.refreshToken)
    storage.set('token', pair.accessToken)
  } else if (!reply) {
    reportFailure(result)
    throw new CallFailure(result)
  } else if (reply.code >= 500) {
    endSession()
    reportFailure(result)
    setTimeout(askToLogIn, 2000)
  }
}

/** Who is at the log-in page, or has logged in again, stays where they are. */
function askToLogIn() {
  if (storedToken() || pageStack.value.some(({ route }) => route.path === loginPage)) return
  // It may have ended in another tab.
  endSession()
  void relaunch(loginPage)
}

function reportFailure(result: RawResult) {
  const { statusCode = 0, data, errMsg } = result
  const reply = toReply(result)
  if (reply && reply.code >= 400 && reply.message) return toastFailure(toText(reply.message))
  // A page acts on the error codes that it knows.
  if (reply?.errorCode || markIn(reply) || (isEmpty(data) && [401, 403].includes(statusCode))) return
  toastFailure(errMsg.includes('timeout') ? requestMessages[1001] : requestMessages[5000])
}

const toastFailure = (message: string) => showToast(message, { duration: 3000, isFailure: true })

const toReply = ({ data }: RawResult) =>
  data && typeof data === 'object' ? (data as ServerReply) : undefined

/** Some replies carry an error code inside their payload, successful ones as well. */
const markIn = (reply?: ServerReply) => (reply?.data as { errorCode?: unknown } | undefined)?.errorCode

const isEmpty = (value: unknown) => value === undefined || value === ''

const capitalised = (data: object): Fields =>
  Object.fromEntries(
    Object.entries(data).map(([key, value]) => [key.charAt(0).toUpperCase() + key.slice(1), value]),
  )

const toText = (value: unknown) => (typeof value === 'object' ? JSON.stringify(value) : String(value))

/** Query strings and forms know only texts. */
const toTexts = (fields: Fields) =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]): [string, string] => [key, toText(value)])

const toQuery = (fields: Fields) => new URLSearchParams(toTexts(fields)).toString()

async function toFormData(fields: Fields, files: { name: string; uri: string }[]) {
  const body = new FormData()
  for (const [key, text] of toTexts(fields)) body.append(key, text)
  for (const { name, uri } of files) {
    const fileName = uri.split('/').at(-1)!
    body.append(name, await readFile(uri, fileName), fileName)
  }
  return { body, headers: {} }
}

/** A file may be gone from the phone, or have changed, since it was chosen. */
async function readFile(uri: string, name: string) {
  try {
    return await (await fetch(uri)).blob()
  } catch {
    const message = `无法读取文件“${name}”，请重新选择`
    toastFailure(message)
    throw new CallFailure({ code: 500, message })
  }
}

/** A form without files goes out under a boundary of its own. */
function toFormText(fields: Fields) {
  const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789'
  const random = Array.from({ length: 17 }, () => letters[Math.floor(Math.random() * letters.length)])
  const boundary = `----webKitFormBoundary${random.join('')}`
  const parts = toTexts(fields).map(
    ([key, text]) => `--${boundary}\r\nContent-Disposition: form-data; name="${key}"\r\n\r\n${text}\r\n`,
  )
  return {
    body: `${parts.join('')}--${boundary}--\r\n`,
    headers: { 'Content-Type': `multipart/form-data;boundary=${boundary}` },
  }
}
