import type { FlowNode } from '../records'

interface Look {
  icon: string
  /** Of the icon and of the line to the next step. */
  color: string
}

const looks = {
  agreed: { icon: 'i-ph-check-square-fill', color: 'var(--van-primary-color)' },
  rejected: { icon: 'i-ph-x-circle', color: 'var(--stop)' },
  deciding: { icon: 'i-ph-user-fill', color: 'var(--van-primary-color)' },
  waiting: { icon: 'i-ph-user', color: '#ccc' },
  toInform: { icon: 'i-ph-paper-plane-tilt', color: '#ccc' },
  informed: { icon: 'i-ph-paper-plane-tilt-fill', color: 'var(--van-primary-color)' },
} satisfies Record<string, Look>

/** How a step is drawn. One that is agreed to may still have people who have not agreed. */
export function lookOf({ type, approveStatus, approverResults = [] }: FlowNode): Look {
  if (type !== 'approver') return approveStatus === '3' ? looks.informed : looks.toInform
  if (!approveStatus || approveStatus === '0') return looks.waiting
  if (approveStatus !== '1') return looks.rejected
  return approverResults.every(({ applyStatus }) => applyStatus === '1') ? looks.agreed : looks.deciding
}

const statusTexts = { 0: '待审批', 1: '已同意', 2: '已驳回', 3: '已抄送' }

export const statusText = ({ type, approveStatus }: FlowNode) =>
  type === 'copy' ? '' : `· ${statusTexts[approveStatus || '0'] ?? '未知'}`
