/*
 * Returns a function that asks for a reason and then posts the order's new state with it. The
 * target state comes from `orderMoves`, both for the request and for the check afterwards.
 */
import { askText } from '@/core/askText'
import { $http } from '@/core/http'
import { $t } from '@/core/texts'
import { useAction } from '@/core/useAction'
import type { WorkStatus } from '@/features/work-orders/records'
import { orderMoves } from '@/features/work-orders/shared/orderMoves'
import type { PlanUser } from '../records'
import type { orderAction } from './orderStates'

/**
 * Without the `undefined` that `orderAction` returns when nothing can be done.
 */
type Action = NonNullable<ReturnType<typeof orderAction>>

/** Closes an order or has it executed again, once the manager has said why. `statusOf` reads the list that `reload` loads. */
export function useOrderChange(
  reload: () => Promise<unknown>,
  statusOf: (workOrdeId: string) => WorkStatus | undefined,
) {
  const change = useAction(
    ({ workOrdeId, planId }: Pick<PlanUser, 'workOrdeId' | 'planId'>, action: Action, returnReason: string) =>
      $http.post({
        method: 'api/WorkOrder/WorkOrderStatusUpdate',
        data: { workOrdeId, status: Number(orderMoves[action].to), returnReason, planId },
      }),
    {
      reload,
      // Compared as text, since the list may hold the state as a number. An order that the list
      // lacks gives "undefined" and doesn't match a state.
      isDone: ({ workOrdeId }, action) => String(statusOf(workOrdeId)) === orderMoves[action].to,
    },
  )

  return (order: Pick<PlanUser, 'workOrdeId' | 'planId'>, action: Action) =>
    askText(
      {
        title: $t('stsyem.message'),
        placeholder: `${$t('stsyem.input')}${action}${$t('stsyem.reason')}`,
        about: order.workOrdeId,
      },
      (reason) => change.run(order, action, reason),
    )
}
