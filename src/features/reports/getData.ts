import { $http } from '@/core/http'

/** What a call about reports gives; it may have nothing. */
export const getData = async <Data>(method: string, data?: object) =>
  (await $http.get<Data | undefined>({ method, data, baseURL: 'PROC' })).data
