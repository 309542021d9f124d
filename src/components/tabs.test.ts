/*
 * Checks how many 70 px tabs fit: 375 px less 37 leaves room for 4.
 */
import { expect, it } from 'vitest'
import { tabsThatFit } from './tabs'

it.each([
  ['all fit', 4, 375, 4],
  ['the last ones go to the drawer', 6, 375, 4],
  ['a wider phone', 6, 430, 5],
  ['a strip that is not shown yet', 6, 0, 0],
])('%s', (_, count, width, fitting) => {
  expect(tabsThatFit(count, width)).toBe(fitting)
})
