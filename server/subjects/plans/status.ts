import type { ConstructionPlan } from '@/features/plans/records'
import type { WorkOrder } from '../work-orders/tables'

/** The state of a task follows from its orders; one that was closed only tells whether the work had begun. */
export function planStatusOf(
  orders: Pick<WorkOrder, 'workStatus' | 'clockStatus'>[],
): ConstructionPlan['planStatus'] {
  const open = orders.filter(({ workStatus }) => workStatus !== '5')
  if (open.length && open.every(({ workStatus }) => workStatus === '4')) return 3
  if (orders.some(({ clockStatus }) => clockStatus)) return 2
  // Nobody has what everybody has refused.
  return open.some(({ workStatus }) => workStatus !== '0') ? 1 : 0
}
