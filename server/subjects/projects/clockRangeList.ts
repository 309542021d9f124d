import type { PageResult } from '@/core/records'
import type { ClockingRange } from '@/features/projects/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenProject } from './rights'

export const clockRangeList: Calls = ({ on, store }) => {
  // Some pages ask the one role of the server, some the other.
  for (const path of ['POST', 'POST PROC'] as const)
    on<PageQuery & { prjInfoId: string }>(
      `${path} api/Project/ClockingRangeList`,
      ({ body, user }): PageResult<ClockingRange> => {
        const { prjInfoId } = seenProject(store, user, body.prjInfoId)
        const places = store.clockRanges.list({ prjInfoId })
        return paged(places, { pageSize: places.length, ...body })
      },
    )
}
