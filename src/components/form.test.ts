/*
 * Runs findError over three ordered rules to show that the first broken one supplies the message
 * and that 0 counts as filled in.
 */
import { expect, test } from 'vitest'
import { findError } from './form'

const rules = [
  { required: true, errorMessage: 'empty' },
  { pattern: /^\d+$/, errorMessage: 'no number' },
  { validator: (value: string) => Number(value) < 100, errorMessage: 'too much' },
]

// Number('a') is NaN, so 'a' breaks the validator too, yet the earlier pattern wins.
test.each([
  ['', 'empty'],
  [null, 'empty'],
  [[], 'empty'],
  ['a', 'no number'],
  ['100', 'too much'],
  ['99', ''],
  [0, ''],
])('%j gives "%s"', (value, message) => expect(findError(value, rules)).toBe(message))

test('a value that may be missing is checked only when it is there', () => {
  expect(findError('', rules.slice(1))).toBe('')
  expect(findError('a', rules.slice(1))).toBe('no number')
})
