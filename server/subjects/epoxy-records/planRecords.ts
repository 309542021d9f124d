import type { ProcessInfo } from '@/features/epoxy-records/records'
import type { Store } from '../../core/store'
import { photosOf } from './photos'
import { hardnessGroups, templates } from './templates'

/** The `dataType` of an item that has photos. */
export const photos = 7

/** The items of an order, which are made when they are first asked for. */
export function itemsOf(store: Store, planId: string, gatherType: number): ProcessInfo[] {
  const held = store.epoxyProcessItems.list({ planId, gatherType })
  const items = held.length
    ? held
    : (templates[gatherType] ?? []).map((step) =>
        store.epoxyProcessItems.add({ ...step, planId, gatherType }),
      )
  return items.map((item) =>
    item.dataType === photos
      ? { ...item, stepContent: photosOf(store, 'qel_Epoxy_ProcessInfo', item.id).length }
      : item,
  )
}

/** The hardness record of an order, which is made when it is first asked for. */
export function hardnessOf(store: Store, planId: string) {
  const held = store.epoxyHardness.find({ planId })
  if (held) return held
  const record = store.epoxyHardness.add({ planId })
  for (const [title, count] of Object.entries(hardnessGroups))
    for (let sort = 1; sort <= count; sort++)
      store.epoxyHardnessRows.add({ hardnessId: record.id, title, sort, dataName: '', dataValue: null })
  return record
}
