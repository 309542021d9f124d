import { $http } from '@/core/http'
import type { PersonPayData } from '../records'

const post = <Data>(name: string, data: object) =>
  $http.post<Data>({ method: `api/PersonConfig/${name}`, data })

/** How somebody is paid in a project. `consent`: 1 it waits for theirs, in whichever role; 2 they have agreed; 0 nothing is set. */
export async function loadPay(person: { prjInfoId?: string; userId?: string }) {
  const { result } = await post<PersonPayData | undefined>('GetPerSonConfigData', person)
  const states = await Promise.all(
    (result?.perSonConfigData ?? []).map(async ({ identity }) =>
      Number((await post<number>('GetPerSonfigStatus', { ...person, identity })).result),
    ),
  )
  return result && { ...result, consent: [1, 2].find((state) => states.includes(state)) ?? 0 }
}
