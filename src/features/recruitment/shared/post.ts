import { timeSplice, toDate } from '@/core/dates'
import type { RecruitPost } from '../records'

const DAY = 24 * 60 * 60 * 1000

/** One can register until the end of the last day. */
export const isOpen = (
  { dispatchStatus, deadline }: Partial<Pick<RecruitPost, 'dispatchStatus' | 'deadline'>>,
  now = Date.now(),
) => dispatchStatus !== 2 && (!deadline || now - Number(toDate(deadline)) < DAY)

/** The day of a server time, as recruiting shows it: "2026/03/05". */
export const dayOf = (time?: string) => timeSplice({ time, code: '1', replce: '/' })
