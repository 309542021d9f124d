import { randomBytes } from 'node:crypto'
import type { TokenPair } from '@/core/records'
import type { Session } from './tables'
import type { Store } from './store'
import { Refusal } from './subject'
import type { Platform } from './subject'

const newToken = () => randomBytes(32).toString('base64url')

export function openSession(platform: Platform, userId: string, { isRegistration = false } = {}): TokenPair {
  const session = platform.store.sessions.add({ userId, isRegistration, refreshToken: '', refreshUntil: 0 })
  return renewSession(platform, session)
}

/** Gives a new pair. The old refresh token ends here, the old access token with its time: calls may be under way with it. */
export function renewSession({ store, options }: Platform, session: Session): TokenPair {
  const accessToken = newToken()
  const refreshToken = newToken()
  store.accessTokens.put({
    token: accessToken,
    sessionId: session.id,
    until: Date.now() + options.accessTokenLife,
  })
  store.sessions.change(session.id, { refreshToken, refreshUntil: Date.now() + options.refreshTokenLife })
  return { accessToken, refreshToken }
}

/** The session of a request's header `Authorization`. */
export function sessionOf(store: Store, authorization = '') {
  const access = store.accessTokens.find({ token: authorization.replace('Bearer ', '') })
  if (!access || access.until <= Date.now()) throw new Refusal('登录已过期，请重新登录', { code: 401 })
  return store.sessions.get(access.sessionId)
}

export function endSession(store: Store, sessionId: string) {
  for (const { token } of store.accessTokens.list({ sessionId })) store.accessTokens.remove(token)
  for (const { cid } of store.pushClients.list({ sessionId })) store.pushClients.remove(cid)
  store.sessions.remove(sessionId)
}
