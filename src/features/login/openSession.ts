import { platformAppId } from '@/core/config'
import { $http } from '@/core/http'
import type { TokenPair, UserInfo } from '@/core/records'
import { $store } from '@/core/store'

/** Calls carry the new tokens from here on. Gives the user whose they are. */
export async function openSession({ accessToken, refreshToken }: Partial<TokenPair> = {}) {
  if (!accessToken || !refreshToken) throw new Error('A log-in without tokens')
  $store.setRefreshToken(refreshToken)
  $store.setToken(accessToken)
  const data = { appId: platformAppId }
  return (await $http.post<UserInfo>({ method: 'authApi/auth/GetUserInfo', data, baseURL: 'USER' })).data
}
