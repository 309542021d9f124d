import { $http } from '@/core/http'
import { sendChange } from '@/core/sendChange'
import type { LoadedRecord } from '@/core/useRecord'
import { pageBelow } from '@/phone/pages'
import type { WorkOrderDetail } from '../records'

export type OrderChange = ReturnType<typeof useOrderChange>

/** Sends a change of the order that is open, and makes the order look as expected. */
export function useOrderChange(order: LoadedRecord<WorkOrderDetail>) {
  return async (method: string, data: object, expected: Partial<WorkOrderDetail>) => {
    const fields = Object.keys(expected) as (keyof WorkOrderDetail)[]
    const isDone = () => fields.every((field) => order.data![field] === expected[field])
    const isDoneByNow = () => order.refresh().then(isDone)

    // After an earlier change that nobody knows the end of.
    if (order.hasFailed) await order.refresh()
    const change = { method, data: { planId: order.data!.planId, ...data } }
    if (!isDone()) await sendChange($http.post(change), isDoneByNow)
    Object.assign(order.data!, expected)
    await order.refresh().catch(() => {})
    void pageBelow().call('updatedShow', '0')
  }
}
