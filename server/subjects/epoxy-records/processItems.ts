/*
 * Serves the items of an order page by page and takes in the values that workers fill in. Both
 * handlers pass the order through an access function before they use its items. Values are
 * normalised and checked by one function, and the marks of each order touched are stored again
 * after the writing.
 */
import type { PageResult } from '@/core/records'
import type { ProcessInfo, ProcessValue } from '@/features/epoxy-records/records'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenEpoxyPlan } from '../epoxy-orders/access'
import { recordedPlan } from './access'
import { storeMarks } from './marks'
import { itemsOf, photos } from './planRecords'
import type { StoredProcessItem } from './tables'

type ChangedItem = Pick<ProcessInfo, 'id' | 'stepContent'>

export const processItems: Calls = ({ on, store }) => {
  on<PageQuery & { planId: string; gatherType: number }>(
    'POST PROC api/qel_Epoxy_ProcessInfo/page',
    ({ body, user }): PageResult<ProcessInfo> =>
      paged(itemsOf(store, seenEpoxyPlan(store, user, body.planId).id, Number(body.gatherType)), body),
  )

  on<{ processInfoS: ChangedItem[] }>('POST PROC api/qel_Epoxy_ProcessInfo/update', ({ body, user }) => {
    // Every change is looked up and read before the first one is written, so a refusal for one
    // item leaves the whole batch unsaved.
    const changes = body.processInfoS.map(({ id, stepContent }) => {
      const item = store.epoxyProcessItems.get(id)
      recordedPlan(store, user, item.planId)
      return { item, stepContent: read(item, stepContent) }
    })
    for (const { item, stepContent } of changes) store.epoxyProcessItems.change(item.id, { stepContent })
    for (const planId of new Set(changes.map(({ item }) => item.planId))) storeMarks(store, planId)
  })
}

function read({ dataType, stepInfoName }: StoredProcessItem, value: ProcessValue = null) {
  // How many photos there are is counted.
  if (dataType === photos || value === '') return null
  // Types 2 and 3 must be numeric: '18.5' passes and stays text, '18a' is refused.
  if ([2, 3].includes(dataType) && value !== null && Number.isNaN(Number(value)))
    throw new Refusal(`${stepInfoName}应为数字`)
  return value
}
