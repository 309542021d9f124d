/*
 * Lists who is signed in on a project now, taken from the clock pairs with an empty endTime, each
 * person once.
 */
import type { PersonOnSite } from '@/features/work-orders/records'
import type { PageResult } from '@/core/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenProject } from '../projects/rights'

export const peopleOnSite: Calls = ({ on, store }) => {
  on<PageQuery & { projectId: string }>(
    'POST api/WorkOrder/ProjectUserList',
    ({ body, user }): PageResult<PersonOnSite> => {
      const { prjInfoId } = seenProject(store, user, body.projectId)
      const clockedIn = store.clockPairs.list({ prjInfoId, endTime: '' }).map(({ userId }) => userId)
      const people = [...new Set(clockedIn)].map((userId) => ({
        userId,
        userName: store.users.get(userId).name,
      }))
      // The body is spread last, so a pageSize it brings wins; without one a single page holds
      // everybody.
      return paged(people, { pageSize: people.length, ...body })
    },
  )
}
