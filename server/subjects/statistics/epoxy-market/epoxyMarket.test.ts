/*
 * Checks the two market calls on five sales, two of which lie just outside the months asked for
 * with 500 litres each, so that a wrong boundary spoils every figure.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { DosageRow } from '@/features/statistics/epoxy-market/records'
import { startPlatform } from '../../../testClient'

test('litres and shares are those of the months and the name asked for', async () => {
  const { callAs, store } = startPlatform()
  for (const { id } of store.epoxySales.list()) store.epoxySales.remove(id)
  for (const [shipyardName, brandName, month, litres] of [
    ['东礁', '海固', '2026-04', 500],
    ['东礁', '海固', '2026-05', 0.1],
    ['东礁', '蓝盾', '2026-06', 0.2],
    ['海岳', '海固', '2026-10', 0.9],
    ['海岳', '海固', '2026-11', 500],
  ] as const)
    store.epoxySales.add({ shipyardName, brandName, month, litres })

  const ask = async (name: string, query: object) => {
    const path = `POST PROC api/qel_Epoxy_SalesLeads/${name}` as const
    const { result } = await callAs<PageResult<DosageRow>>('13800000003', path, query)
    // Object.values keeps the order of the fields: name, litres, share in percent, litres of all
    // rows.
    return result.items.map((row) => Object.values(row))
  }
  // As plain text "2026-5" sorts after "2026-10", so this range also proves that months without a
  // leading zero are understood. Both end months are included.
  const months = { starDate: '2026-5', endDate: '2026-10' }
  expect(await ask('shipyardDosage', months)).toEqual([
    ['海岳', 0.9, 75, 1.2],
    ['东礁', 0.3, 25, 1.2],
  ])
  expect(await ask('brandDosage', { ...months, searchValue: '东礁' })).toEqual([
    ['蓝盾', 0.2, 66.7, 0.3],
    ['海固', 0.1, 33.3, 0.3],
  ])
  expect(await ask('brandDosage', { starDate: '2027-01' })).toEqual([])
})
