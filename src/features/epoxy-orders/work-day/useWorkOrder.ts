import { $http } from '@/core/http'
import { sendChange } from '@/core/sendChange'
import { useServerRecord } from '@/core/useServerRecord'
import type { EpoxyWorkOrder } from '../records'

export type OrderChange = ReturnType<typeof useWorkOrder>['change']

/** A worker's part in a dispatch order, and how it is changed. */
export function useWorkOrder(id: string | undefined) {
  const order = useServerRecord<EpoxyWorkOrder>(
    'api/qel_Epoxy_PlanPerson/epoxyPlanInfo',
    { id },
    { baseURL: 'PROC', reloadsOnShow: true },
  )

  /** Sends a change, unless an earlier one whose reply got lost has done it already. */
  async function change(method: string, data: object, isDone: (order: EpoxyWorkOrder) => boolean) {
    const isDoneByNow = async () => {
      await order.refresh()
      return isDone(order.data!)
    }
    if (!order.hasFailed || !(await isDoneByNow()))
      await sendChange($http.post({ method, data, baseURL: 'PROC' }), isDoneByNow)
    await order.refresh()
  }

  return { order, change }
}
