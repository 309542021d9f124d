import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { $store } from '@/core/store'
import type { DosageQuery, DosageRow } from './records'

/** What the market is divided by. */
export const dimensions = {
  shipyard: { noun: '船厂', call: 'shipyardDosage' },
  brand: { noun: '品牌', call: 'brandDosage' },
}
export type Dimension = keyof typeof dimensions

/** A page of shipyards or brands, those with the most litres first. */
export const loadDosage = (dimension: Dimension, page: number, query: Omit<DosageQuery, 'userId'> = {}) =>
  $http.post<PageResult<DosageRow>>({
    method: `api/qel_Epoxy_SalesLeads/${dimensions[dimension].call}`,
    data: { ...query, userId: $store.userInfo.id, page, pageSize: 10 },
    baseURL: 'PROC',
  })
