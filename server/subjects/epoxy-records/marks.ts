/*
 * Works out four marks of an order from its stored records and writes them in one change. Nothing
 * is carried over from the old marks, so storeMarks can be repeated at will, but it has to run
 * after the records have changed.
 */
import type { HardnessRow, ProcessValue } from '@/features/epoxy-records/records'
import type { Store } from '../../core/store'
import { hardnessOf, itemsOf } from './planRecords'

/** Liquid epoxy, a code of dictionary "HY003". */
const liquid = 1

/** Notes with an order how far its data are, which decides how it can go on. */
export function storeMarks(store: Store, planId: string) {
  const checklist = itemsOf(store, planId, 1)
  const ticked = checklist.filter(({ stepContent, dataType }) => String(stepContent) === String(dataType))
  const missing = itemsOf(store, planId, 3).filter(
    ({ isRequired, stepContent }) => isRequired && isEmpty(stepContent),
  )
  // With five checks, none ticked gives 1, two give 2 and all five give 3. An empty checklist also
  // gives 3, as 0 equals 0.
  store.epoxyPlans.change(planId, {
    beginExamineStatus: ticked.length === checklist.length ? 3 : ticked.length ? 2 : 1,
    buildStatus: missing.length ? 0 : 1,
    hardnessStatus: isMeasured(store, planId) ? 1 : 0,
    reportStatus: reportStatus(store, planId),
  })
}

/**
 * 0 counts as filled in; an empty list doesn't.
 */
const isEmpty = (value: ProcessValue = null) =>
  value === null || value === '' || (Array.isArray(value) && !value.length)

function isMeasured(store: Store, planId: string) {
  const { constructionType } = store.epoxyProjects.get(store.epoxyPlans.get(planId).prjId)
  // For liquid epoxy one pouring row is enough; otherwise a least value and one named reading are
  // needed.
  if (constructionType === liquid) return !!store.epoxyPouringRows.find({ planId })
  const { id: hardnessId, minHardnessValue } = hardnessOf(store, planId)
  const isFilled = ({ dataName, dataValue = null }: HardnessRow) => !!dataName && dataValue !== null
  return !!minHardnessValue && store.epoxyHardnessRows.list({ hardnessId }).some(isFilled)
}

function reportStatus(store: Store, planId: string) {
  // Without a report file the answer is 0, whatever the receipts say. One receipt with status 2,
  // from any person of the order, makes it 2.
  if (!store.epoxyAttachments.find({ commonId: planId, commonType: 6 })) return 0
  const isSigned = store.epoxyPlanPersons
    .list({ planId })
    .some(({ id }) => store.epoxyReceipts.find({ planPersonId: id, status: 2 }))
  return isSigned ? 2 : 1
}
