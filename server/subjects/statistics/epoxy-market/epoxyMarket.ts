/*
 * Answers two calls that add up epoxy sales and give each name's share of the total. One handler
 * serves both: it filters the sales by month and name, sums them in a map, then rounds, sorts and
 * pages the rows.
 */
import type { PageResult } from '@/core/records'
import type { DosageQuery, DosageRow } from '@/features/statistics/epoxy-market/records'
import { isWithin } from '../../../core/dates'
import { paged } from '../../../core/subject'
import type { Calls, PageQuery } from '../../../core/subject'

/**
 * "counted" is the field that sales are grouped by, "named" the one that searchValue must equal in
 * full. Searching a shipyard thus gives its brands, and the reverse.
 */
const lists = [
  { name: 'shipyardDosage', counted: 'shipyardName', named: 'brandName' },
  { name: 'brandDosage', counted: 'brandName', named: 'shipyardName' },
] as const

/** Shares of the market of epoxy, by shipyard and by brand. */
export const epoxyMarket: Calls = ({ on, store }) => {
  for (const { name, counted, named } of lists)
    on<DosageQuery & PageQuery>(
      `POST PROC api/qel_Epoxy_SalesLeads/${name}`,
      ({ body }): PageResult<DosageRow> => {
        const litres = new Map<string, number>()
        for (const sale of store.epoxySales.list())
          if (
            (!body.searchValue || sale[named] === body.searchValue) &&
            isWithin(sale.month, body.starDate, body.endDate)
          )
            litres.set(sale[counted], (litres.get(sale[counted]) ?? 0) + sale.litres)

        // Shares are worked out from unrounded sums: 0.2 of 0.3 litres gives 66.7. Without
        // matching sales there are no rows, so nothing is divided.
        const total = [...litres.values()].reduce((sum, amount) => sum + amount, 0)
        const rows = [...litres].map(([shipyardName, amount]) => ({
          shipyardName,
          expectAmount: rounded(amount, 3),
          proportion: rounded((amount / total) * 100, 1),
          expectAmountCount: rounded(total, 3),
        }))
        return paged(
          rows.toSorted((a, b) => b.expectAmount - a.expectAmount),
          body,
        )
      },
    )
}

const rounded = (value: number, decimals: number) => Number(value.toFixed(decimals))
