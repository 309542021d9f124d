import { $http } from '@/core/http'

/** 1: what somebody is paid in a project waits for their consent, in whichever role; 2: they have agreed; 0: nothing is set. */
export async function loadConsent(person: { prjInfoId?: string; userId?: string }) {
  const states = await Promise.all(
    [1, 2, 3, 4].map(async (identity) => {
      const data = { ...person, identity }
      return Number(
        (await $http.post<number>({ method: 'api/PersonConfig/GetPerSonfigStatus', data })).result,
      )
    }),
  )
  return [1, 2].find((state) => states.includes(state)) ?? 0
}
