import { $http } from '@/core/http'
import { $store } from '@/core/store'
import type { UserBalance } from '../records'

/** The money account of the signed-in user. */
export const loadBalance = () =>
  $http.get<UserBalance>({ method: `api/user_Balance/accountInfo/${$store.userInfo.id}`, baseURL: 'PROC' })
