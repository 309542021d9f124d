/*
 * Asks the server for one page of projects at a time and keeps the status counts that come with
 * it. `choice` is read afresh at each fetch, so a change to it reaches the server with the next
 * one.
 */
import { ref } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { pageOf, usePagedList } from '@/core/usePagedList'
import type { EpoxyPrjListItem } from '../records'
import { toQuery } from './projectQuery'
import type { ProjectChoice } from './projectQuery'

interface Counts {
  prjCount: number
  buildCount: number
  underConCount: number
  achieveCount: number
}

/** The epoxy projects that a list shows for what the user has chosen, and how many there are in each status. */
export function useProjects(start: () => ProjectChoice) {
  const choice = ref(start())
  const counts = ref<Partial<Counts>>({})

  const list = usePagedList(
    async (page) => {
      // `page` and `pageSize` stand after the spread, so they win over fields of the same name
      // from `toQuery`.
      const { result } = await $http.post<
        Counts & { prjInfoSqlSugarPagedList: PageResult<EpoxyPrjListItem> }
      >({
        method: 'api/qel_Epoxy_PrjInfo/page',
        data: { ...toQuery(choice.value), page, pageSize: 10 },
        baseURL: 'PROC',
      })
      const { prjInfoSqlSugarPagedList: found, ...counted } = result
      // Fetching alone leaves `counts` as they were; they change when `take` is called.
      return { ...pageOf(found), take: () => (counts.value = counted) }
    },
    { reloadsOnShow: true },
  )

  return { choice, counts, list }
}
