/*
 * Runs planStatusOf over lists of orders that lead to each status from 0 to 3, one row of the
 * table for each case.
 */
import { expect, test } from 'vitest'
import type { ClockStatus, WorkStatus } from '@/features/work-orders/records'
import { planStatusOf } from './status'

// The orders follow the expected status as pairs: in the last row ['5', 0] is closed and doesn't
// hold back ['4', 2].
test.each<[says: string, planStatus: number, ...orders: [WorkStatus, ClockStatus][]]>([
  ['waits for an executor when all have refused', 0, ['0', 0]],
  ['waits for an executor when nobody began it before it was closed', 0, ['5', 0], ['0', 0]],
  ['has not begun before somebody signs in', 1, ['2', 0], ['0', 0]],
  ['has begun when somebody has left it half done', 2, ['5', 2]],
  ['is not done before all have completed it', 2, ['4', 2], ['2', 0]],
  ['is done without those whose orders were closed', 3, ['4', 2], ['5', 0]],
])('a task %s', (_, planStatus, ...orders) => {
  expect(planStatusOf(orders.map(([workStatus, clockStatus]) => ({ workStatus, clockStatus })))).toBe(
    planStatus,
  )
})
