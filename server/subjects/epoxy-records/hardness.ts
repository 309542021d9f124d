/*
 * Serves the hardness records of an order, which take one of two forms: a sheet with a least value
 * and grouped rows, or a free list of pouring rows. Reading asks for the right to see the order,
 * writing for the right to record in it. Writes that can alter how far the order's data are end
 * with storeMarks, which must run after the change because it reads the store again.
 */
import type { HardnessRow, PouringRow, ShipHardness } from '@/features/epoxy-records/records'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { seenEpoxyPlan } from '../epoxy-orders/access'
import { recordedPlan } from './access'
import { storeMarks } from './marks'
import { photosOf } from './photos'
import { hardnessOf } from './planRecords'
import { hardnessGroups } from './templates'

export const hardness: Calls = ({ on, store }) => {
  on<{ planId: string }>(
    'POST PROC api/qel_Epoxy_Plan/hardnessShipDataList',
    ({ body, user }): ShipHardness => {
      const { id, minHardnessValue } = hardnessOf(store, seenEpoxyPlan(store, user, body.planId).id)
      const rows = store.epoxyHardnessRows.list({ hardnessId: id })
      // The sheet's photos are kept under the name with a capital Q, those of a pouring row under
      // the one with a small q; mixing them up would look for a sheet's id among the photos of
      // rows. Groups follow the template, and one without rows gives an empty list.
      return {
        id,
        minHardnessValue,
        isImg: photosOf(store, 'Qel_Epoxy_ShipDat', id).length ? '1' : '0',
        shipDataDetails: Object.keys(hardnessGroups).map((title) => ({
          title,
          shipDataDetail: rows.filter((row) => row.title === title),
        })),
      }
    },
  )

  on<{ id: string; minHardnessValue?: string }>(
    'POST PROC api/qel_Epoxy_Plan/updateHardnessShipData',
    ({ body, user }) => {
      // The order is found through the sheet, so the rights are checked on the order the sheet
      // belongs to.
      const { id, planId } = store.epoxyHardness.get(body.id)
      recordedPlan(store, user, planId)
      store.epoxyHardness.change(id, { minHardnessValue: body.minHardnessValue })
      storeMarks(store, planId)
    },
  )

  on<{ data: HardnessRow[] }>('POST PROC api/qel_Epoxy_Plan/updateHardnessShipDetails', ({ body, user }) => {
    // All rows are checked before any is written, so one refused row leaves the others unchanged
    // too. A missing value becomes null, which clears the reading.
    const changes = body.data.map(({ id, dataName = '', dataValue = null }) => {
      const { planId } = store.epoxyHardness.get(store.epoxyHardnessRows.get(id).hardnessId)
      recordedPlan(store, user, planId)
      // null turns into 0 and passes, '42.5' passes, 'abc' gives NaN and is refused.
      if (Number.isNaN(Number(dataValue))) throw new Refusal('硬度值应为数字')
      return { id, planId, fields: { dataName, dataValue } }
    })
    for (const { id, fields } of changes) store.epoxyHardnessRows.change(id, fields)
    // Rows of one order share a single update of its marks.
    for (const planId of new Set(changes.map((change) => change.planId))) storeMarks(store, planId)
  })

  on<{ planId: string }>(
    'POST PROC api/qel_Epoxy_Plan/hardnessTankDataList',
    ({ body, user }): PouringRow[] =>
      store.epoxyPouringRows.list({ planId: seenEpoxyPlan(store, user, body.planId).id }).map((row) => ({
        ...row,
        isPhoto: photosOf(store, 'qel_Epoxy_ShipDat', row.id).length ? '1' : '0',
      })),
  )

  on<PouringRow & { planId: string }>(
    'POST PROC api/qel_Epoxy_Plan/addHardnessTankData',
    ({ body, user }) => {
      const { id: planId } = recordedPlan(store, user, body.planId)
      store.epoxyPouringRows.add({ planId, ...readPouring(body) })
      storeMarks(store, planId)
    },
  )

  on<PouringRow>('POST PROC api/qel_Epoxy_Plan/updateHardnessTankData', ({ body, user }) => {
    const { id } = recordedRow(user, body.id)
    // No new marks are needed: for pouring rows they depend on whether a row exists, not on its
    // content.
    store.epoxyPouringRows.change(id, readPouring(body))
  })

  on<{ id: string }>('POST PROC api/qel_Epoxy_Plan/deleteHardnessTankData', ({ body, user }) => {
    const { id, planId } = recordedRow(user, body.id)
    // The photos go while the row still exists, as the way from a photo to its order leads through
    // the row.
    for (const photo of photosOf(store, 'qel_Epoxy_ShipDat', id)) store.epoxyPhotos.remove(photo.id)
    store.epoxyPouringRows.remove(id)
    // Removing the last row can set hardnessStatus back to 0.
    storeMarks(store, planId)
  })

  // Finds a pouring row and makes sure the user may record in its order, before it is changed or
  // removed.
  function recordedRow(user: User, id: string) {
    const row = store.epoxyPouringRows.get(id)
    recordedPlan(store, user, row.planId)
    return row
  }
}

/**
 * Picks the two fields that may be written and drops whatever else the body holds.
 */
function readPouring({ dataName, dataValue }: PouringRow) {
  if (!dataName?.trim()) throw new Refusal('请输入硬度名称')
  // A value of 0 becomes '0' and passes; null, '' and blanks are refused.
  if (!String(dataValue ?? '').trim()) throw new Refusal('请输入硬度值')
  return { dataName, dataValue }
}
