import { shallowReactive } from 'vue'
import { storage } from '@/phone/storage'

/** The session lives in the phone's storage, where every call reads its token. `ended` counts the sessions that are over. */
export const session = shallowReactive({ ended: 0 })

export const storedToken = () => storage.get<string>('token') || ''
export const storedRefreshToken = () => storage.get<string>('refreshToken') || ''

/** Forgets the user, but not what else the phone keeps, such as drafts. */
export function endSession() {
  for (const key of ['userInfo', 'token', 'refreshToken']) storage.remove(key)
  session.ended++
}
