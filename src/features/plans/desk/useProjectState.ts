import { $http } from '@/core/http'
import { useRecord } from '@/core/useRecord'
import type { PrjDetail } from '@/features/projects/records'

/** The project whose plan is on the desk: its status decides what can be done. */
export const useProjectState = (prjInfoId: string) =>
  useRecord(() => $http.post<PrjDetail>({ method: 'api/Project/PrjDetaile', data: { prjInfoId } }), {
    reloadsOnShow: true,
  })
