import type { ServerReply } from '@/core/records'
import { createPlatform } from './core/platform'
import { openSession } from './core/sessions'
import { toAddress } from './core/subject'
import type { Path, PlatformOptions } from './core/subject'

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
    const sent = Object.entries(fields).map(([key, value]) => [
      key.charAt(0).toUpperCase() + key.slice(1),
      value,
    ])
    const query = method === 'GET' ? `?${new URLSearchParams(sent)}` : ''
    const reply = await platform.app.request(`${address}${query}`, {
      method,
      headers: { Authorization: `Bearer ${token}` },
      body: method === 'GET' ? undefined : JSON.stringify(Object.fromEntries(sent)),
    })
    return (await reply.json()) as ServerReply<Data>
  }

  const codeOf = (phone: string) => sentCodes.get(phone) ?? ''

  return {
    ...platform,
    call,
    codeOf,
    /** Without the check of a password, which is slow on purpose. */
    async signIn(phone: string) {
      return openSession(platform, platform.store.users.find({ phone })!.id)
    },
    /** Has a code sent to a phone and gives it. */
    async receiveCode(phone: string) {
      await call('GET USER authApi/auth/GetVerificationCode', { phone })
      return codeOf(phone)
    },
  }
}
