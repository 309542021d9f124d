/*
 * Answers a single call with one page of a project's requirements, narrowed by the search text and
 * read only after the user's right to see the project is checked.
 */
import type { PageResult } from '@/core/records'
import type { PrjRequirement } from '@/features/projects/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenProject } from './rights'

export const requirementList: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjRequirementsList',
    ({ body, user }): PageResult<PrjRequirement> => {
      // Throws a Refusal for users who may not see the project, so it has to come before the list
      // is read.
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      const found = store.projectRequirements
        .list({ prjInfoId })
        .filter(({ reqContent }) => hasText([reqContent], body.searchValue))
      return paged(found, body)
    },
  )
}
