import type { PageResult } from '@/core/records'
import type { ChosenProject } from '@/features/factory/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { findProject, projectsOf } from '../projects/rights'

export const projectChoices: Calls = ({ on, store }) => {
  on<PageQuery>(
    'POST api/Project/Get_WorkFlow_PrjListCommon',
    ({ body, user }): PageResult<ChosenProject> => {
      const page = paged(
        // The app asks for those that are open to the company; who has a role in one may book for it, too.
        projectsOf(store, user)
          .filter(({ prjName, prjCode }) => hasText([prjName, prjCode], body.searchValue))
          .toReversed(),
        body,
      )
      return {
        ...page,
        items: page.items.map(
          ({ prjInfoId, prjType, prjName, prjCode, buyerBillno, serviceBuyer, createBy }) => ({
            prjInfoId,
            prjType,
            prjName,
            prjCode,
            buyerBillno,
            serviceBuyer,
            createByName: store.users.find({ id: createBy })?.name,
          }),
        ),
      }
    },
  )
}

/** What tells a project of either kind. */
export function projectTexts(store: Store, id: string) {
  const { prjName = '', prjCode = '' } = findProject(store, id) ?? {}
  return { prjName, prjCode }
}
