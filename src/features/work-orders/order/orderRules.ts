import type { WorkOrder, WorkStatus } from '../records'
import { isPossible } from '../shared/orderMoves'

type OrderState = Pick<WorkOrder, 'workStatus' | 'clockStatus'>

/** The executor still has to accept or refuse the order. */
export const waitsForAnswer = ({ workStatus, clockStatus }: OrderState) =>
  isPossible('接受工单', workStatus) && clockStatus !== 2

const refusals: Partial<Record<WorkStatus, string>> = {
  0: '【工单退回】不能打卡',
  4: '【执行完成】不能打卡',
  5: '【关闭工单】不能打卡',
}

/** Why nobody may clock in an order of this state. */
export const clockRefusals = (workStatus?: WorkStatus) => [refusals[workStatus ?? '1'] ?? []].flat()

/** Somebody works on the order and has to clock. */
export const isUnderWay = (order: OrderState) =>
  !waitsForAnswer(order) && !clockRefusals(order.workStatus).length
