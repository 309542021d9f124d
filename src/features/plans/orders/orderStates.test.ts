/*
 * Pins what `orderAction` offers: closing in states 0 and 1, executing again in 4, there only with
 * the project in 1.
 */
import { expect, test } from 'vitest'
import { orderAction } from './orderStates'

test.each([
  ['0', '1', '工单关闭'],
  ['1', '2', '工单关闭'],
  ['2', '1', undefined],
  ['3', '1', undefined],
  ['4', '1', '重新执行'],
  ['4', '2', undefined],
  ['5', '1', undefined],
  ['6', '1', undefined],
] as const)('an order in %s of a project in %s offers %s', (status, prjStatus, action) => {
  expect(orderAction(status, prjStatus)).toBe(action)
})
