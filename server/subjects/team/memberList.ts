/*
 * Lists the people in a project's team, page by page, for users who may see the project.
 */
import type { PageResult } from '@/core/records'
import type { PrjManager } from '@/features/team/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { checkSeen } from '../projects/rights'
import { membersOf } from './members'

export const memberList: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjManagerList',
    ({ body, user }): PageResult<PrjManager> => {
      checkSeen(store, user, body.prjInfoId)
      // membersOf merges the roles of a person into one entry, so the search and the pages count
      // people, not roles.
      const found = membersOf(store, body.prjInfoId).filter(({ userName, account, phone }) =>
        hasText([userName, account, phone], body.searchValue),
      )
      return paged(found, body)
    },
  )
}
