import type { RecruitCounts } from '@/features/recruitment/records'
import { isOpen } from '@/features/recruitment/shared/post'

/** How far the recruiting for a project has come, and what its managers can do about it. */
export function recruitStateOf({ dispatchStatus, deadline }: Partial<RecruitCounts>, now?: number) {
  if (!dispatchStatus) return { text: '', action: '项目招工' }
  return isOpen({ dispatchStatus, deadline }, now)
    ? { text: '招工中', action: '招工中' }
    : { text: '招工结束', action: '招工' }
}
