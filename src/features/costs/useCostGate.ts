import { computed } from 'vue'
import { useServerRecord } from '@/core/useServerRecord'

/** Whether the user may change what a project costs; asked again each time that the page is shown. */
export function useCostGate(prjInfoId?: string) {
  const gate = useServerRecord<boolean>(
    'api/PrjShareCore/GetProjectSettlementStatus',
    { prjInfoId },
    { baseURL: 'PROC', reloadsOnShow: true },
  )
  return computed(() => !!gate.data && !gate.hasFailed)
}
