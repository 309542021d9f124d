import type { WorkOrder } from '@/features/work-orders/records'

type Time = 'createTime' | 'planStartTime' | 'planEndTime'
/** By the first of two codes, the second of which turns the order round. */
const times: Record<number, Time> = { 3: 'createTime', 5: 'planStartTime', 7: 'planEndTime' }

/** Sorts the orders of one project: "3" those given out first, "4" last, then by the begin and the end of their tasks. */
export function sortOrders<Row extends WorkOrder & { createTime: string }>(orders: Row[], workSort = '') {
  const code = Number(workSort)
  const isDescending = code % 2 === 0
  const time = times[isDescending ? code - 1 : code]
  if (!time) return orders
  const sorted = orders.toSorted((a, b) => (a[time] ?? '').localeCompare(b[time] ?? ''))
  return isDescending ? sorted.toReversed() : sorted
}
