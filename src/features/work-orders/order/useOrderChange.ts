import { $http } from '@/core/http'
import type { LoadedRecord } from '@/core/useRecord'
import { pageBelow } from '@/phone/pages'
import type { WorkOrderDetail } from '../records'

export type OrderChange = ReturnType<typeof useOrderChange>

/**
 * Sends a change of the order that makes it look as expected. On a weak network a reply may get lost though the change has
 * arrived: then the order itself tells, so that nothing is done twice.
 */
export function useOrderChange(order: LoadedRecord<WorkOrderDetail>) {
  return async (method: string, data: object, expected: Partial<WorkOrderDetail>) => {
    const fields = Object.keys(expected) as (keyof WorkOrderDetail)[]
    const isDone = () => fields.every((field) => order.data![field] === expected[field])

    if (order.hasFailed) await order.refresh()
    try {
      if (!isDone()) await $http.post({ method, data: { planId: order.data!.planId, ...data } })
    } catch (failure) {
      await order.refresh()
      if (!isDone()) throw failure
    }
    Object.assign(order.data!, expected)
    void order.refresh()
    void pageBelow().call('updatedShow', '0')
  }
}
