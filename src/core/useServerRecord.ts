import { $http } from './http'
import type { RequestOptions } from './http'
import { useRecord } from './useRecord'
import type { RecordOptions } from './useRecord'

/** What one call of the server gives, as a record of the page. */
export const useServerRecord = <Data>(
  method: string,
  data?: object,
  { baseURL, ...options }: RecordOptions & Pick<RequestOptions, 'baseURL'> = {},
) => useRecord(() => $http.post<Data>({ method, data, baseURL }), options)
