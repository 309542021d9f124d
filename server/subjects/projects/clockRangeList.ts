/*
 * Answers two calls for clocking places with the same paged list, one call for each kind of
 * project.
 */
import type { PageResult } from '@/core/records'
import type { ClockingRange } from '@/features/projects/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenEpoxyProject, seenProject } from './rights'

export const clockRangeList: Calls = ({ on, store }) => {
  // Checks no rights itself, so the id has to come from seenProject or seenEpoxyProject.
  const page = (prjInfoId: string, query: PageQuery): PageResult<ClockingRange> =>
    paged(store.clockRanges.list({ prjInfoId }), query)

  on<PageQuery & { prjInfoId: string }>('POST PROC api/Project/ClockingRangeList', ({ body, user }) =>
    page(seenProject(store, user, body.prjInfoId).prjInfoId, body),
  )
  on<PageQuery & { prjId: string }>('POST PROC api/qel_Epoxy_PrjClockRange/page', ({ body, user }) =>
    page(seenEpoxyProject(store, user, body.prjId).id, body),
  )
}
