/*
 * Lists what was done in a project, in pages: its tasks with their requirements and photos, and
 * the groups of measurements taken in them. Both calls first pass the project id through
 * `seenProject`, and continue with the id of the project it gives back.
 */
import type { PageResult } from '@/core/records'
import type { ConstructionRecord, PrjDataGather } from '@/features/plans/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { toPhoto } from '../projects/photos'
import { seenProject } from '../projects/rights'
import { isInUse } from './gathering'

/** What was done in a project, over all its tasks. */
export const constructionRecords: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/GetProjectPlan',
    ({ body, user }): PageResult<ConstructionRecord> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      // Paging comes before the lookups below, so requirements and photos are gathered only for
      // the tasks of one page.
      const page = paged(store.plans.list({ prjInfoId }), body)
      const items = page.items.map(({ planId, planName, planStartTime, planEndTime }) => ({
        ehitID: planId,
        planName,
        planStartTime,
        planEndTime,
        requires: store.planRequires
          .list({ planId })
          .map(({ requireId, requireContent, isEmphasis, status }) => ({
            requireContent,
            isEmphasis,
            status,
            planImgs: store.photos.list({ shownId: requireId, shows: 'planRequires' }).map((photo) => {
              const { imgId, path, path_W } = toPhoto(store, photo)
              return { imgId, filePath: path, filePath_W: path_W }
            }),
          })),
      }))
      // `items` replaces the stored tasks of `page`; its other fields stay.
      return { ...page, items }
    },
  )

  on<PageQuery & { prjId: string }>(
    'POST api/Project/PrjDataGatherList',
    ({ body, user }): PageResult<PrjDataGather> => {
      const { prjInfoId } = seenProject(store, user, body.prjId)
      // Groups are matched to the project through their tasks. A project without tasks gives an
      // empty set and so no groups.
      const planIds = new Set(store.plans.list({ prjInfoId }).map(({ planId }) => planId))
      return paged(
        store.gatherGroups.list((group) => planIds.has(group.planId) && isInUse(store, group)),
        body,
      )
    },
  )
}
