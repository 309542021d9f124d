/*
 * Checks the rules of a withdrawal: the limit on a typed amount, the card that is offered and the
 * steps that are shown. The tables run each function on plain values, with the edge cases as rows
 * of their own.
 */
import { expect, test } from 'vitest'
import type { BankCard } from '@/features/personal-file/records'
import { capAmount, cardToUse, plainAmount, progressOf } from './withdrawal'

// Text within the limit comes back as typed, so "0." survives while somebody is still typing.
// Above the limit it becomes the balance, with 100.999 cut to 100.99 and not rounded up to more
// than there is.
test.each([
  ['1001', 100, '100.00'],
  ['100', 100, '100'],
  ['0.', 100, '0.'],
  ['101', 100.999, '100.99'],
  ['99999', 12345.6, '12345.60'],
  ['5', 0, '0.00'],
])('%s of %d: %s', (typed, most, amount) => {
  expect(capAmount(typed, most)).toBe(amount)
})

// In floating point this sum is 3.4499999999999997, which plain cutting would turn into 3.44.
test('all of a balance keeps its last cent', () => {
  expect(plainAmount(1.15 + 2.3)).toBe('3.45')
})

const card = (id: string, defaultBank: 1 | 2) => ({ id, defaultBank }) as BankCard

// The last choice counts by its id, so a card that has left the list gives way to the default one.
test.each([
  ['the first default', [card('1', 2), card('2', 1), card('3', 1)], undefined, '2'],
  ['without a default the first', [card('1', 2), card('2', 2)], undefined, '1'],
  ['the one that was chosen', [card('1', 1), card('2', 2)], card('2', 2), '2'],
  ['another once that is deleted', [card('1', 1)], card('2', 2), '1'],
  ['none', [], undefined, undefined],
])('card to use: %s', (_, cards, last, id) => {
  expect(cardToUse(cards, last)?.id).toBe(id)
})

// State 3 has no step of its own and falls back to 0, which also halves the first step's progress.
test.each([
  [3, 0, '50%', '到账成功'],
  [1, 1, '100%', '到账成功'],
  [2, 2, '100%', '已拒绝'],
  [4, 2, '100%', '到账成功'],
] as const)('state %d has reached step %d', (approverStatus, active, schedule, end) => {
  const { steps, ...progress } = progressOf({ approverStatus, remark: '户名不一致' })
  expect(progress.active).toBe(active)
  expect(steps[0]!.schedule).toBe(schedule)
  // The remark is passed in every state, but may show only after a refusal.
  expect(steps[2]).toMatchObject({ planName: end, text: end === '已拒绝' ? '户名不一致' : '' })
})
