import type { ClockStatus, WorkStatus } from '../records'

export interface Move {
  by: 'executor' | 'manager'
  from: WorkStatus[]
  to?: WorkStatus
  /** What the executor's clock must say. */
  clock?: ClockStatus
  needsReason?: true
}

/** An order on which somebody works: it takes clock records, photos and entries. */
export const underWay: WorkStatus[] = ['2', '3', '6']

/** What can be done with an order. */
export const orderMoves = {
  接受工单: { by: 'executor', from: ['1'], to: '2' },
  拒绝工单: { by: 'executor', from: ['1'], to: '0', needsReason: true },
  完成工单: { by: 'executor', from: underWay, to: '4', clock: 2 },
  工单关闭: { by: 'manager', from: ['0', '1'], to: '5', needsReason: true },
  重新执行: { by: 'manager', from: ['4'], to: '3' },
  继续执行: { by: 'manager', from: ['4', '6'], to: '3' },
  工单完成: { by: 'manager', from: ['3'], to: '4', clock: 2 },
  工单签出: { by: 'manager', from: ['3'], clock: 1 },
  删除工单: { by: 'manager', from: ['0', '1', '2'] },
} satisfies Record<string, Move>

/** Whether an order allows it; some lists give its state as a number. */
export function isPossible(move: keyof typeof orderMoves, status: WorkStatus, clockStatus?: ClockStatus) {
  const { from, clock }: Move = orderMoves[move]
  return from.includes(String(status) as WorkStatus) && (!clock || clock === clockStatus)
}
