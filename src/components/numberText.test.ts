/*
 * Checks how typed text becomes a shown amount with its caret, how such text reads as a number,
 * and how numbers are rounded.
 */
import { expect, test } from 'vitest'
import { readNumber, roundNumber, typeNumber } from './numberText'

const money = { whole: 30, decimals: 2 }

// The caret is written as "|".
test.each([
  ['1|', '1|'],
  ['1234|', '1,234|'],
  ['1234567.5|', '1,234,567.5|'],
  ['1,2345|', '12,345|'],
  ['12.|', '12.|'],
  ['1.239|', '1.23|'],
  ['1.2.3|', '1.23|'],
  ['$1,234|', '1,234|'],
  ['-1234|', '-1,234|'],
  ['12-3|', '123|'],
  ['a|', '|'],
  // In the middle, the next digit goes behind the last one.
  ['19|23,456', '1,9|23,456'],
  ['1,2x|34', '1,2|34'],
  ['1|234', '1|,234'],
])('typing %s into an amount shows %s', (typed, shown) => {
  // The marker is taken out and its index passed as the caret. For 19|23,456 two digits precede
  // it, so it ends up behind the 9 of 1,923,456.
  const { text, caret } = typeNumber(typed.replace('|', ''), typed.indexOf('|'), money, true)
  expect(`${text.slice(0, caret)}|${text.slice(caret)}`).toBe(shown)
})

test('an amount keeps its limits, and a point keeps later digits out of the whole part', () => {
  const limits = { whole: 3, decimals: 0 }
  expect(typeNumber('1234', 4, limits, true).text).toBe('123')
  // The point stays although no decimals are allowed; without it the 9 would join the whole part
  // as 129.
  expect(typeNumber('12.9', 4, limits, true).text).toBe('12.')
})

test.each([
  ['1,234.50', 1234.5],
  ['12.', 12],
  ['.5', 0.5],
  ['0', 0],
  ['', null],
  ['-', null],
  ['.', null],
])('the text %j reads as %j', (text, number) => expect(readNumber(text)).toBe(number))

test.each([
  [2.71499, 2, 2.71],
  [1.005, 2, 1.01],
  [1.5, 2, 1.5],
  [12.9, 0, 12],
])('%d with %d decimals is %d', (number, decimals, rounded) =>
  expect(roundNumber(number, decimals)).toBe(rounded),
)
