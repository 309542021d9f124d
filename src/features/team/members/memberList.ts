import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { usePagedList } from '@/core/usePagedList'
import type { PrjManager } from '../records'

/** The people in the team of a project of either kind. */
export const useMemberList = (prjInfoId?: string) =>
  usePagedList(
    (pageNo) =>
      $http.post<PageResult<PrjManager>>({
        method: 'api/Project/PrjManagerList',
        data: { pageNo, pageSize: 24, prjInfoId },
      }),
    { reloadsOnShow: true },
  )
