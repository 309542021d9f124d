import type { ServerReply } from '@/core/records'
import { createPlatform } from './core/platform'
import { openSession } from './core/sessions'
import { toAddress } from './core/subject'
import type { Path, PlatformOptions } from './core/subject'
import { clockOut } from './subjects/work-orders/clockOut'

/** A platform for tests, and calls to it as the app makes them. */
export function startPlatform(options: Partial<PlatformOptions> = {}) {
  const sentCodes = new Map<string, string>()
  const platform = createPlatform({ onCode: (phone, code) => sentCodes.set(phone, code), ...options })

  async function call<Data = unknown>(
    path: Path,
    fields: object = {},
    token = '',
  ): Promise<ServerReply<Data>> {
    const { method, address } = toAddress(path)
    const sent = Object.entries(fields).map(([key, value]): [string, unknown] => [
      key.charAt(0).toUpperCase() + key.slice(1),
      value,
    ])
    const query = method === 'GET' ? `?${new URLSearchParams(sent as [string, string][])}` : ''
    const reply = await platform.app.request(`${address}${query}`, {
      method,
      headers: { Authorization: `Bearer ${token}` },
      body: method === 'GET' ? undefined : toBody(sent),
    })
    return (await reply.json()) as ServerReply<Data>
  }

  /** Without the check of a password, which is slow on purpose. */
  const signIn = async (phone: string) => openSession(platform, platform.store.users.find({ phone })!.id)

  const tokens = new Map<string, string>()
  /** Calls as the user with this phone number, who is signed in for it. */
  async function callAs<Data = unknown>(phone: string, path: Path, fields?: object) {
    const token = tokens.get(phone) ?? (await signIn(phone)).accessToken
    tokens.set(phone, token)
    return call<Data>(path, fields, token)
  }

  const codeOf = (phone: string) => sentCodes.get(phone) ?? ''

  return {
    ...platform,
    call,
    callAs,
    signIn,
    codeOf,
    /** Signs out who is at work on an ordinary order as the platform starts, so that they can sign in elsewhere. */
    endWork() {
      for (const order of platform.store.workOrders.list({ clockStatus: 1 })) clockOut(platform, order, '')
    },
    /** Has a code sent to a phone and gives it. */
    async receiveCode(phone: string) {
      await call('GET USER authApi/auth/GetVerificationCode', { phone })
      return codeOf(phone)
    },
  }
}

/** Files travel in a form, all else as JSON. */
function toBody(fields: [name: string, value: unknown][]) {
  if (!fields.some(([, value]) => value instanceof File)) return JSON.stringify(Object.fromEntries(fields))
  const form = new FormData()
  for (const [name, value] of fields) form.append(name, value as string | File)
  return form
}
