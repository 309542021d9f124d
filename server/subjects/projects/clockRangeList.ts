import type { PageResult } from '@/core/records'
import type { ClockingRange } from '@/features/projects/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenProject } from './rights'

export const clockRangeList: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST PROC api/Project/ClockingRangeList',
    ({ body, user }): PageResult<ClockingRange> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      return paged(store.clockRanges.list({ prjInfoId }), body)
    },
  )
}
