/*
 * Registers the calls that list, add, rename and delete the parts of a plan, which are rows of
 * serviceBoms. Lists start from seenPlan and changes from managedPlan. Names to choose from come
 * either from the shared modelBoms or from the plan's own rows, and both lists answer through
 * withPage.
 */
import type { PageResult } from '@/core/records'
import type { ModelBom, QelEqServiceBom } from '@/features/plans/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { managedPlan, seenPlan } from './access'
import { filled } from './requirements'

type PartQuery = PageQuery & { planId: string }

/** The lists of parts tell the page that they give. */
const withPage = <Row>(rows: Row[], query: PageQuery): PageResult<Row> & { page: number } => ({
  ...paged(rows, query),
  page: Number(query.page) || 1,
})

export const parts: Calls = ({ on, store }) => {
  on<PartQuery>('POST api/qel_Hr_Model_Bom/serviceBomListPage', ({ body, user }) => {
    const { planId } = seenPlan(store, user, body.planId)
    // A page that is missing, zero or not a number is reported as 1.
    return withPage<QelEqServiceBom>(store.serviceBoms.list({ planId }), body)
  })

  on<PartQuery & { type: 0 | 1 }>('POST api/qel_Hr_Model_Bom/noCheckBomListPage', ({ body, user }) => {
    const { planId } = seenPlan(store, user, body.planId)
    // Type 1 offers the models, which are the same for every plan and carry a modelBomId; other
    // types offer the names already in this plan, without an id.
    const lines: ModelBom[] =
      Number(body.type) === 1
        ? store.modelBoms.list().map(({ id, pieceName }) => ({ modelBomId: id, pieceName }))
        : store.serviceBoms.list({ planId }).map(({ pieceName }) => ({ pieceName }))
    return withPage(
      lines.filter(({ pieceName }) => hasText([pieceName], body.searchValue)),
      body,
    )
  })

  on<{ planId: string; qelEqServiceBomInputs: ModelBom[] }>(
    'POST api/qel_Hr_Model_Bom/addQelEqModelBomList',
    ({ body, user }) => {
      const { planId } = managedPlan(store, user, body.planId)
      // All names are checked before the first is added, so one blank name among several adds
      // none.
      const names = body.qelEqServiceBomInputs.map(({ pieceName }) => filled(pieceName, '请输入要添加的部件'))
      for (const pieceName of names) store.serviceBoms.add({ planId, pieceName })
    },
  )

  on<{ id: string; pieceName: string }>(
    'POST api/qel_Hr_Model_Bom/UpdateQelEqServiceBom',
    ({ body, user }) => {
      // The request names only the row, so the plan whose rights count is taken from the stored
      // row.
      const { id, planId } = store.serviceBoms.get(body.id)
      managedPlan(store, user, planId)
      store.serviceBoms.change(id, { pieceName: filled(body.pieceName, '请输入要添加的部件') })
    },
  )

  on<{ id: string }>('POST api/qel_Hr_Model_Bom/deleteServiceBomById', ({ body, user }) => {
    const { id, planId } = store.serviceBoms.get(body.id)
    managedPlan(store, user, planId)
    store.serviceBoms.remove(id)
  })
}
