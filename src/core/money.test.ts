/*
 * Holds the money helpers to exact cents: amounts that binary fractions blur must come out as
 * written, whether formatted, summed or put in capital numerals.
 */
import { describe, expect, test } from 'vitest'
import { digitUppercase, formatMoney, sumMoney } from './money'

describe('formatMoney', () => {
  test.each([
    [1234567.891, '1,234,567.89'],
    [-1234.5, '-1,234.50'],
    [-123456, '-123,456.00'],
    [5, '5.00'],
    ['12.3', '12.30'],
    ['98765432109876543.219', '98,765,432,109,876,543.21'],
    [0, '0.00'],
    ['', '0.00'],
    [null, '0.00'],
    [0.999, '0.99'],
    [1.15 + 2.3, '3.45'],
    [100000.3 - 100000.2, '0.10'],
    [0.1 + 0.2 - 0.3, '0.00'],
    [1234567890123.45, '1,234,567,890,123.45'],
    [9999999999999998, '9,999,999,999,999,998.00'],
  ])('%s is %s', (value, text) => {
    expect(formatMoney({ value })).toBe(text)
  })

  test('takes another count of decimals', () => {
    expect(formatMoney({ value: 2.5, fixed: 3 })).toBe('2.500')
    expect(formatMoney({ value: 2.59, fixed: 1 })).toBe('2.5')
  })

  // Multiplying by 0.01 brings in binary noise; stripping commas and the point must give the cents
  // back, as '1,234.56' gives 123456.
  test('no amount in cents loses one', () => {
    const cents = Array.from({ length: 99_999 }, (_, i) => i + 1)
    const changed = cents.filter(
      (cent) => Number(formatMoney({ value: cent * 0.01 }).replace(/[,.]/g, '')) !== cent,
    )
    expect(changed).toEqual([])
  })
})

// Rounding each amount to cents first makes 100,000 times 0.07 exactly 700,000 cents; null,
// undefined and '' count as 0.
test.each([
  [[0.1, 0.2, 1.15], 1.45],
  [['12.30', null, '', 0.7, undefined], 13],
  [Array(100_000).fill(0.07), 7000],
  [[], 0],
])('the sum of an amount each is exact', (amounts, sum) => {
  expect(sumMoney(amounts)).toBe(sum)
})

// '.' is no number, so it reads as zero, while 0.004 passes as positive but has no digit left to
// write. The thirteenth digit, the 7 of 7123456789012, is dropped.
test.each([
  [null, ''],
  ['', '零元整'],
  [0, '零元整'],
  [-5, '零元整'],
  [0.004, '零元整'],
  ['.', '零元整'],
  [1, '壹元整'],
  ['0010', '壹拾元整'],
  [10050, '壹万零伍拾元整'],
  [100000001, '壹亿零壹元整'],
  [200000000, '贰亿元整'],
  [1001.01, '壹仟零壹元壹分'],
  [100.5, '壹佰元伍角'],
  [0.5, '伍角'],
  [0.47, '肆角柒分'],
  [0.57, '伍角柒分'],
  [1.236, '壹元贰角叁分'],
  [1.15 + 2.3, '叁元肆角伍分'],
  [7123456789012, '壹仟贰佰叁拾肆亿伍仟陆佰柒拾捌万玖仟零壹拾贰元整'],
])('digitUppercase of %s is %s', (value, text) => {
  expect(digitUppercase({ value })).toBe(text)
})
