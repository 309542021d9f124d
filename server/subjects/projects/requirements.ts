/*
 * Lists, adds and deletes the requirements of a project. Seeing the project is enough for the
 * list, while a change needs one of the managers' roles and leaves an entry in the project's log.
 */
import type { PageResult } from '@/core/records'
import type { PrjRequirement } from '@/features/projects/records'
import { hasText } from '../../core/search'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { log } from './log'
import { managedProject, seenProject } from './rights'

export const requirements: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjRequirementsList',
    ({ body, user }): PageResult<PrjRequirement> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      const found = store.projectRequirements
        .list({ prjInfoId })
        .filter(({ reqContent }) => hasText([reqContent], body.searchValue))
      return paged(found, body)
    },
  )

  on<{ prjInfoId: string; reqContent?: string; isEmphasis?: 0 | 1 }>(
    'POST api/Project/PrjRequirementsAdd',
    ({ body, user }) => {
      // The right is checked before the text, so others learn nothing but the refusal.
      const { prjInfoId } = managedProject(store, user, body.prjInfoId)
      if (!body.reqContent?.trim()) throw new Refusal('请填写项目要求')
      // The checked prjInfoId comes after the spread and so wins over the one in the body.
      const { reqContent } = store.projectRequirements.add({ ...body, prjInfoId })
      log(store, user, prjInfoId, 'added', `添加项目要求“${reqContent}”`)
    },
  )

  on<{ reqId: string }>('POST api/Project/PrjRequirementsDelete', ({ body, user }) => {
    // Read before the check, because only the record tells which project it belongs to. Its text
    // is also needed for the log once the record is gone.
    const { id, prjInfoId, reqContent } = store.projectRequirements.get(body.reqId)
    managedProject(store, user, prjInfoId)
    store.projectRequirements.remove(id)
    log(store, user, prjInfoId, 'deleted', `删除项目要求“${reqContent}”`)
  })
}
