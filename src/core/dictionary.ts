import { CallFailure, $http } from './http'
import type { DictGroup } from './records'

/** Loads code tables by their codes. */
export async function sysDictData({ data }: { data: string[] }) {
  const reply = await $http.post<DictGroup[]>({
    method: 'api/sysDictData/postDataList',
    data: { code: data },
    baseURL: 'PROC',
  })
  if (!Array.isArray(reply.result)) throw new CallFailure(reply)
  return reply
}
