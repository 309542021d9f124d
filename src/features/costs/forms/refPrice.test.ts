/*
 * Checks how a price is read from text and how it is multiplied by a quantity.
 */
import { expect, test } from 'vitest'
import { materialSum } from '../materialSum'
import { readRefPrice } from './refPrice'

// Without "元" the price is 0; with "元" but no number before it, as in "约120元", it is null.
test.each([
  ['120元/吨', 120],
  ['9.5元/套', 9.5],
  ['1,200元/吨', 1200],
  ['约120元', null],
  ['元/吨', null],
  ['面议', 0],
  [undefined, 0],
])('the reference price %s', (text, price) => expect(readRefPrice(text)).toBe(price))

// 1.005 is stored as slightly less than that, so two decimals give 1 and not 1.01.
test.each([
  [120, 2.35, 282],
  [12.5, 3, 37.5],
  [19.99, 3, 59.97],
  [1.005, 1, 1],
  [null, 3, 0],
])('%s times %s costs %s', (price, quantity, sum) => expect(materialSum(price, quantity)).toBe(sum))
