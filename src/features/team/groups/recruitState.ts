import { toDate } from '@/core/dates'
import type { RecruitCounts } from '@/features/recruitment/records'

const day = 24 * 60 * 60 * 1000

/** How far the recruiting for a project has come, and what its managers can do about it. */
export function recruitStateOf({ dispatchStatus, deadline }: Partial<RecruitCounts>, now = Date.now()) {
  if (!dispatchStatus) return { text: '', action: '项目招工' }
  // One can register until the end of the last day.
  const isOver = dispatchStatus === 2 || (!!deadline && now - Number(toDate(deadline)) >= day)
  return isOver ? { text: '招工结束', action: '招工' } : { text: '招工中', action: '招工中' }
}
