/*
 * Checks that labourSum adds per cent lines and yuan lines to an exact number.
 */
import { expect, test } from 'vitest'
import { labourSum } from './labourSum'

/**
 * "as const" keeps the literal 1, which moneyType demands; a plain number would not fit.
 */
const percent = (costMoney: number) => ({ moneyType: 1 as const, costMoney })
const yuan = (costMoney: number | null) => ({ moneyType: 2 as const, costMoney })

// First row: 12.5% of 10,000 is 1250, plus 800 makes 2050. Without a contract amount per cent
// lines count 0, and 0.1 + 0.2 comes out as 0.3 only through the rounding to 14 digits.
test.each([
  [10_000, [percent(12.5), yuan(800)], 2050],
  [12_345.67, [percent(3.3)], 407.40711],
  [undefined, [percent(50), yuan(0.1), yuan(0.2)], 0.3],
  [10_000, [yuan(null)], 0],
  [10_000, [], 0],
])('of a contract over %s', (contractMoney, lines, sum) => {
  expect(labourSum(lines, contractMoney)).toBe(sum)
})
