import { randomBytes } from 'node:crypto'
import type { TokenPair } from '@/core/records'
import type { Session } from './tables'
import type { Store } from './store'
import { Refusal } from './refusal'
import type { Platform } from './subject'

const newToken = () => randomBytes(32).toString('base64url')

export function openSession(platform: Platform, userId: string, { isRegistration = false } = {}): TokenPair {
  const session = platform.store.sessions.add({
    userId,
    isRegistration,
    refreshToken: newToken(),
    refreshUntil: 0,
  })
  return renewSession(platform, session)
}

/** Gives a new pair for a refresh token. */
export function refreshSession(platform: Platform, refreshToken: string): TokenPair {
  const { sessions } = platform.store
  const session = sessions.find({ refreshToken }) ?? sessions.find({ lastRefreshToken: refreshToken })
  if (!session || session.refreshUntil <= Date.now())
    throw new Refusal('登录已过期，请重新登录', { code: 500 })
  markAsUsed(session, refreshToken)
  return renewSession(platform, session)
}

/**
 * Gives a new pair. The old refresh token ends when the new pair is used, so that a lost reply ends no session; the old
 * access token ends with its time: calls may be under way with it.
 */
export function renewSession({ store, options }: Platform, session: Session): TokenPair {
  const accessToken = newToken()
  const refreshToken = newToken()
  store.accessTokens.put({
    token: accessToken,
    refreshToken,
    sessionId: session.id,
    until: Date.now() + options.accessTokenLife,
  })
  store.sessions.change(session.id, {
    refreshToken,
    lastRefreshToken: session.lastRefreshToken ?? session.refreshToken,
    refreshUntil: Date.now() + options.refreshTokenLife,
  })
  return { accessToken, refreshToken }
}

/** The phone has the newest pair if it uses one of its tokens: then the refresh token before it is over. */
function markAsUsed(session: Session, refreshToken: string) {
  if (session.refreshToken === refreshToken) session.lastRefreshToken = undefined
}

/** The session of a request's header `Authorization`. */
export function sessionOf(store: Store, authorization = '') {
  const access = store.accessTokens.find({ token: authorization.replace('Bearer ', '') })
  if (!access || access.until <= Date.now()) throw new Refusal('登录已过期，请重新登录', { code: 401 })
  const session = store.sessions.get(access.sessionId)
  markAsUsed(session, access.refreshToken)
  return session
}

export function endSession(store: Store, sessionId: string) {
  for (const { token } of store.accessTokens.list({ sessionId })) store.accessTokens.remove(token)
  for (const { cid } of store.pushClients.list({ sessionId })) store.pushClients.remove(cid)
  store.sessions.remove(sessionId)
}
