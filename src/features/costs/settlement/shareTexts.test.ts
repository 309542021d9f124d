/*
 * Checks the three ways in which a share is written: plain, cut to whole per cent, and with two
 * decimals.
 */
import { expect, test } from 'vitest'
import { exactShareText, shareText } from './shareTexts'

// Whole per cent are cut, not rounded: 15.7 gives 15. 0.29 * 100 is 28.999999999999996 in binary,
// which would be cut to 28 if perCent did not round first. No share gives an empty text, but
// "0.0%" in the exact form.
test.each([
  [0.3, '30%', '30%', '30.00%'],
  [0.125, '12.5%', '12%', '12.50%'],
  [0.07, '7%', '7%', '7.00%'],
  [0.29, '29%', '29%', '29.00%'],
  [0.157, '15.7%', '15%', '15.70%'],
  [0.00125, '0.125%', '0%', '0.13%'],
  [0, '', '', '0.0%'],
  [undefined, '', '', '0.0%'],
])('a share of %s', (fraction, plain, whole, exact) => {
  expect(shareText(fraction)).toBe(plain)
  expect(shareText(fraction, { isWhole: true })).toBe(whole)
  expect(exactShareText(fraction)).toBe(exact)
})
