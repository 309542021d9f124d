import { ref } from 'vue'
import { $http } from '@/core/http'
import { onShow } from '@/phone/pages'

/** Whether the user may change what a project costs; asked again each time that the page is shown. */
export function useCostGate(prjInfoId?: string) {
  const isOpen = ref(false)

  onShow(async () => {
    let answer: unknown = false
    try {
      const { data } = await $http.post({
        method: 'api/PrjShareCore/GetProjectSettlementStatus',
        data: { prjInfoId },
        baseURL: 'PROC',
      })
      answer = data
    } finally {
      isOpen.value = !!answer
    }
  })

  return isOpen
}
