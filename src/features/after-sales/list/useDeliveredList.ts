import type { Ref } from 'vue'
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { usePagedList } from '@/core/usePagedList'
import { sentQuery } from './listQuery'
import type { ListQuery } from './listQuery'

/** The delivered projects that the user looks for, as one of the two lists has them. */
export const useDeliveredList = <Row>(name: string, query: Ref<ListQuery>) =>
  usePagedList(
    (pageNo) =>
      $http.post<PageResult<Row>>({
        method: `api/SaleAfterManagement/${name}`,
        data: { ...sentQuery(query.value), sortField: '', descStr: '', pageNo, pageSize: 10 },
      }),
    { reloadsOnShow: true },
  )
