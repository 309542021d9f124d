import type { ConstructionPlan } from '@/features/plans/records'
import type { WorkOrder } from '../work-orders/tables'

/** The state of a task follows from its orders. */
export function planStatusOf(orders: Pick<WorkOrder, 'workStatus'>[]): ConstructionPlan['planStatus'] {
  // Nobody has what everybody has refused, or was taken off.
  if (orders.every(({ workStatus }) => ['0', '5'].includes(workStatus))) return 0
  if (orders.every(({ workStatus }) => ['4', '5'].includes(workStatus))) return 3
  return orders.some(({ workStatus }) => ['3', '4', '6'].includes(workStatus)) ? 2 : 1
}
