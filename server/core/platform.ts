import { Hono } from 'hono'
import type { HonoRequest } from 'hono'
import type { ServerReply } from '@/core/records'
import { playOutsideServices } from '../outside/outside'
import { subjects } from '../subjects'
import { seedPeople } from '../subjects/account/people'
import { createTell } from '../subjects/messages/tellNews'
import { checkAmounts } from './amounts'
import { allOrNothing, setCaller } from './changes'
import { serveFiles } from './files'
import { servePhotos } from './photos'
import { createPushService } from './push'
import { sessionOf } from './sessions'
import { createStore } from './store'
import { Refusal, ReplyWith, toAddress } from './subject'
import type { Call, Calls, Path, Platform, PlatformOptions } from './subject'

const defaults: PlatformOptions = {
  accessTokenLife: 2 * 3600_000,
  refreshTokenLife: 30 * 24 * 3600_000,
  onCode: (phone, code) => console.log(`验证码 ${code}（${phone}）`),
}

/** The local platform with the rules that hold for every call. Its `app` answers requests with or without a port. */
export function createPlatform(options: Partial<PlatformOptions> = {}) {
  const app = new Hono()
  const store = createStore(subjects)
  const pushService = createPushService()

  const inTurn = oneByOne()

  const answer = (path: Path, run: (call: Call<never>, request: HonoRequest) => unknown) => {
    const { method, address } = toAddress(path)
    app.on(method, address, async ({ req, body }) => {
      const call = await readCall(req)
      const reply = await inTurn(() => allOrNothing(async () => toReply(await run(call, req))))
      return body(reply, 200, { 'Content-Type': 'application/json' })
    })
  }

  const push: Platform['push'] = (userId, payload, notice) =>
    store.pushClients.list({ userId }).filter(({ cid }) => pushService.send(cid, { payload, ...notice }))
      .length

  const platform: Platform = {
    store,
    push,
    tell: createTell({ store, push }),
    options: { ...defaults, ...options },
    onPublic: answer,
    on: (path, run) =>
      answer(path, (call, request) => {
        const session = sessionOf(store, request.header('Authorization'))
        setCaller(session.userId)
        return run({ ...call, session, user: store.users.get(session.userId) })
      }),
  }

  for (const answers of subjects.flatMap<Calls>(({ calls }) => calls)) answers(platform)
  serveFiles(app, store)
  servePhotos(app, store)
  playOutsideServices(app, pushService, platform)
  const people = seedPeople(store)
  for (const subject of subjects) subject.seed(store, people)

  app.notFound(({ req, json }) => {
    console.error(`没有这个接口：${req.method} ${req.path}`)
    return json(refused(404, `没有这个接口：${req.path}`))
  })
  app.onError((error, { json }) => {
    if (error instanceof Refusal) return json(refused(error.code, error.message, error.errorCode))
    console.error(error)
    if (isFromInput(error)) return json(refused(400, '参数错误'))
    return json(refused(500, '系统异常'))
  })

  return { app, ...platform }
}

/** Calls run one after another, so that none sees or changes what another has only half done. */
function oneByOne() {
  let last: Promise<unknown> = Promise.resolve()
  return <Answer>(run: () => Promise<Answer>) => {
    const answer = last.then(run)
    last = answer.catch(() => {})
    return answer
  }
}

function toReply(answered: unknown) {
  const { fields, data } = answered instanceof ReplyWith ? answered : { fields: {}, data: answered }
  const reply: ServerReply = { code: 200, message: '', ...fields, data, result: data }
  return JSON.stringify(reply, emptyAsNull)
}

/** What JavaScript throws at a value of another type than a call expects: nobody who writes one has to check for it. */
const isFromInput = (error: Error) =>
  [TypeError, SyntaxError, RangeError].some((kind) => error instanceof kind)

/** The server says null wherever it has nothing. */
const emptyAsNull = (_key: string, value: unknown) => (value === '' || value === undefined ? null : value)

/** The app looks for some error codes beside the payload, and for others in it. */
const refused = (code: number, message: string, errorCode?: string): ServerReply => ({
  code,
  message,
  data: errorCode ? { errorCode } : null,
  result: null,
  errorCode,
})

/** The app sends each field with a capital first letter, whichever way it travels. Keys further inside stay as they are. */
async function readCall(request: HonoRequest): Promise<Call<never>> {
  const isForm = request.header('Content-Type')?.startsWith('multipart/form-data')
  const sent = isForm ? [...(await request.formData())] : Object.entries(await readJson(request))
  checkAmounts(Object.fromEntries(sent))
  const fields = [...Object.entries(request.query()), ...sent, ...Object.entries(request.param())]
  return {
    body: Object.fromEntries(
      fields.map(([key, value]) => [key.charAt(0).toLowerCase() + key.slice(1), value]),
    ) as never,
    files: sent.map(([, value]) => value).filter((value) => value instanceof File),
  }
}

async function readJson(request: HonoRequest): Promise<object> {
  const text = await request.text()
  if (!text) return {}
  try {
    return JSON.parse(text) ?? {}
  } catch {
    throw new Refusal('请求内容不是有效的 JSON')
  }
}
