/*
 * Checks the texts for a work order: its title, its state with the clock, and the reason why it
 * stays shut. States come as numbers and as strings, because both must give the same answer.
 */
import { expect, test } from 'vitest'
import { orderState, orderTitle, refusalOf } from './orderTexts'
import type { PrjWorkOrder } from './records'

const order = (workOrderStates: string | number, clockInStatus = 0) =>
  ({ workOrderStates, clockInStatus }) as PrjWorkOrder

// Codes shorter than two characters stay whole, and missing fields leave only the brackets.
test.each([
  [{ planCode: 'P2024030107', planName: '吊装' }, '【07】吊装'],
  [{ planCode: '7' }, '【7】'],
  [{}, '【】'],
])('the title of %o is %s', (plan, title) => {
  expect(orderTitle(plan)).toBe(title)
})

// State 4 drops the clock although the worker has signed out.
test('only while work is under way the clock shows', () => {
  const text = (...state: [string | number, number?]) => orderState(order(...state), '施工中').text
  expect([text(3, 1), text('3', 2), text(3), text(4, 2)]).toEqual([
    '施工中-签入',
    '施工中-签出',
    '施工中',
    '施工中',
  ])
})

test('refused orders stay shut, stopped ones in ordinary projects only', () => {
  expect([1, 2].map((type) => !!refusalOf(type, order(2)))).toEqual([true, true])
  expect([1, 2].map((type) => !!refusalOf(type, order('6')))).toEqual([true, false])
  expect(refusalOf(1, order(3))).toBeUndefined()
})
