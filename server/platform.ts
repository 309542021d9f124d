/*
 * Builds one Hono app that answers the calls of all subjects in a common envelope. Subjects
 * register their routes through `on` or `onPublic`; both end in `answer`, which reads the fields
 * of the request, runs the handler and wraps what it returns. Routes registered with `on` resolve
 * the session and its user first. A handler refuses by throwing, and `onError` turns that into a
 * reply whose body carries the code. The subjects share one store.
 */
import { Hono } from 'hono'
import type { HonoRequest } from 'hono'
import type { ServerReply } from '@/core/records'
import { appVersions } from './appVersions'
import { approvals } from './approvals'
import { clockRanges } from './clockRanges'
import { companies } from './companies'
import { contactGroups } from './contactGroups'
import { contacts } from './contacts'
import { dictionaries } from './dictionaries'
import { faceChecks } from './faceChecks'
import { files, serveFiles } from './files'
import { geocoder } from './geocoder'
import { login } from './login'
import { messages } from './messages'
import { playOutsideServices } from './outside'
import { photoRatings } from './photoRatings'
import { profile } from './profile'
import { projects } from './projects'
import { createPushService } from './push'
import { recruitment } from './recruitment'
import { regions } from './regions'
import { registry } from './registry'
import { seed } from './seed'
import { sessionOf } from './sessions'
import { createStore } from './store'
import { Refusal } from './subject'
import type { Call, Platform, PlatformOptions } from './subject'
import { wallet } from './wallet'
import { workOrders } from './workOrders'

const subjects = [
  login,
  companies,
  appVersions,
  dictionaries,
  regions,
  geocoder,
  files,
  contacts,
  contactGroups,
  registry,
  projects,
  workOrders,
  messages,
  approvals,
  recruitment,
  wallet,
  profile,
  faceChecks,
  photoRatings,
  clockRanges,
]

/**
 * Options given to `createPlatform` replace these one by one. A key passed with the value
 * undefined replaces its default as well, because the spread copies it.
 */
const defaults: PlatformOptions = {
  accessTokenLife: 2 * 3600_000,
  refreshTokenLife: 30 * 24 * 3600_000,
  onCode: (phone, code) => console.log(`验证码 ${code}（${phone}）`),
}

/** The local platform with the rules that hold for every call. Its `app` answers requests with or without a port. */
export function createPlatform(options: Partial<PlatformOptions> = {}) {
  const app = new Hono()
  const store = createStore()
  const pushService = createPushService()

  const answer = (path: string, run: (call: Call<never>, request: HonoRequest) => unknown) => {
    // The method comes first, then the route without its leading slash: 'POST
    // authApi/user/updateUser' becomes POST and /authApi/user/updateUser.
    const [method, route] = path.split(' ') as [string, string]
    app.on(method, `/${route}`, async ({ req, json }) => {
      // A handler that returns nothing yields null, since JSON would drop an undefined field from
      // the reply. Results such as 0 or an empty text pass through unchanged.
      const data = (await run(await readCall(req), req)) ?? null
      return json<ServerReply>({ code: 200, message: '', data, result: data })
    })
  }

  const platform: Platform = {
    store,
    options: { ...defaults, ...options },
    onPublic: answer,
    on: (path, run) =>
      answer(path, (call, request) => {
        // The body has been read by now, so invalid JSON is refused before the session is looked
        // at.
        const session = sessionOf(store, request.header('Authorization'))
        return run({ ...call, session, user: store.users.get(session.userId) })
      }),
    push: (userId, payload) =>
      store.pushClients.list({ userId }).filter(({ cid }) => pushService.send(cid, { payload })).length,
  }

  for (const subject of subjects) subject(platform)
  serveFiles(app, store)
  playOutsideServices(app, pushService, store)
  seed(store)

  app.notFound(({ req, json }) => {
    console.error(`没有这个接口：${req.method} ${req.path}`)
    return json(refused(404, `没有这个接口：${req.path}`))
  })
  app.onError((error, { json }) => {
    // A refusal is meant for the user and keeps its own message and code. Any other error is
    // logged, and the caller learns nothing of its details.
    if (error instanceof Refusal) return json(refused(error.code, error.message, error.errorCode))
    console.error(error)
    return json(refused(500, '系统异常'))
  })

  return { app, ...platform }
}

const refused = (code: number, message: string, errorCode?: string): ServerReply => ({
  code,
  message,
  data: null,
  result: null,
  errorCode,
})

/** The app sends each field with a capital first letter, whichever way it travels. Keys further inside stay as they are. */
async function readCall(request: HonoRequest): Promise<Call<never>> {
  const isForm = request.header('Content-Type')?.startsWith('multipart/form-data')
  const sent = isForm ? [...(await request.formData())] : Object.entries(await readJson(request))
  // For equal keys the last one wins: path parameters beat the body, which beats the query. With
  // ?id=1 and a body of {"Id":2}, both keys become `id` and the handler gets 2.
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
    // A body of plain `null` is valid JSON but would make Object.entries throw, so it counts as
    // empty.
    return JSON.parse(text) ?? {}
  } catch {
    throw new Refusal('请求内容不是有效的 JSON')
  }
}
