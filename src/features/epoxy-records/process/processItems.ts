/*
 * Loads the items of an order and sends their values back. Both calls go to the same service, and
 * the caller supplies the values through `valueOf`.
 */
import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import type { ProcessInfo, ProcessValue } from '../records'

/** The items of an order: 1 to check before departure, 3 the values of the process. */
export async function loadItems(planId: string, gatherType: 1 | 3) {
  // Asks for a single page of 999; items beyond that would not be loaded.
  const { result } = await $http.post<PageResult<ProcessInfo>>({
    method: 'api/qel_Epoxy_ProcessInfo/page',
    data: { planId, page: 1, pageSize: 999, gatherType },
    baseURL: 'PROC',
  })
  return result.items
}

/**
 * Sends all items passed in, each cut down to its id, step code and value.
 */
export const saveItems = (items: ProcessInfo[], valueOf: (item: ProcessInfo) => ProcessValue | undefined) =>
  $http.post({
    method: 'api/qel_Epoxy_ProcessInfo/update',
    data: {
      processInfoS: items.map((item) => ({
        id: item.id,
        tempStepCode: item.tempStepCode,
        stepContent: valueOf(item),
      })),
    },
    baseURL: 'PROC',
  })
