import type { StateKind, StateText } from '@/components/stateKinds'
import type { TextColor } from '@/components/textColors'
import type { WorkStatus } from '@/features/work-orders/records'
import { isPossible } from '@/features/work-orders/shared/orderMoves'

interface OrderState {
  text: string
  /** Where there is little room. */
  short: string
  color: TextColor
  kind: StateKind
}

const states: Record<WorkStatus, OrderState> = {
  0: { text: '工单退回', short: '退单', color: 'red', kind: 'refused' },
  1: { text: '未开始', short: '未开始', color: '', kind: 'waiting' },
  2: { text: '未打卡', short: '未打卡', color: '', kind: 'waiting' },
  3: { text: '正在执行', short: '进行中', color: '', kind: 'running' },
  4: { text: '执行完成', short: '完成', color: 'green', kind: 'done' },
  5: { text: '工单关闭', short: '关闭', color: 'red', kind: 'done' },
  6: { text: '已停卡', short: '停卡', color: 'red', kind: 'refused' },
}

/** How the manager's pages call the state of an order. */
export const orderState = (status: WorkStatus): OrderState =>
  states[status] ?? { text: '未知', short: '未知', color: 'grey', kind: 'done' }

/** The state of an order below the picture of who has it. */
export function orderBadge(status: WorkStatus): StateText {
  const { short: text, kind } = orderState(status)
  return { text, kind }
}

/** What the manager of a plan can do with an order; it is executed again only while the work on the project goes on. */
export function orderAction(status: WorkStatus, prjStatus?: string) {
  if (isPossible('工单关闭', status)) return '工单关闭'
  if (isPossible('重新执行', status) && prjStatus === '1') return '重新执行'
}
