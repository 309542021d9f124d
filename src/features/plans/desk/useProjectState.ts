import { useServerRecord } from '@/core/useServerRecord'
import type { PrjDetail } from '@/features/projects/records'

/** The project whose plan is on the desk: its status decides what can be done. */
export const useProjectState = (prjInfoId: string) =>
  useServerRecord<PrjDetail>('api/Project/PrjDetaile', { prjInfoId }, { reloadsOnShow: true })
