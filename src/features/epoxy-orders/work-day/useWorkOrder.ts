import { sendChange } from '@/core/sendChange'
import { $http } from '@/core/http'
import { useRecord } from '@/core/useRecord'
import { pageBelow } from '@/phone/pages'
import type { EpoxyWorkOrder } from '../records'

export type OrderChange = ReturnType<typeof useWorkOrder>['change']

/** A worker's part in a dispatch order, and how it is changed. */
export function useWorkOrder(id: string | undefined) {
  const order = useRecord(() =>
    $http.post<EpoxyWorkOrder>({
      method: 'api/qel_Epoxy_PlanPerson/epoxyPlanInfo',
      data: { id },
      baseURL: 'PROC',
    }),
  )

  /** Sends a change, unless an earlier one whose reply got lost has done it already. */
  async function change(method: string, data: object, isDone: (order: EpoxyWorkOrder) => boolean) {
    const isDoneByNow = async () => {
      await order.refresh()
      return isDone(order.data!)
    }
    try {
      if (!order.hasFailed || !(await isDoneByNow()))
        await sendChange($http.post({ method, data, baseURL: 'PROC' }), isDoneByNow)
      await order.refresh()
    } finally {
      // Also after a refusal: somebody else may have changed the order, or deleted it.
      void pageBelow().call('updatedShow', '0')
    }
  }

  return { order, change }
}
