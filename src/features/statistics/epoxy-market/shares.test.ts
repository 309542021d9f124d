/*
 * Checks how rows fold into slices and how shares and litres are written, with rows made by
 * `rowsOf`.
 */
import { expect, test } from 'vitest'
import type { DosageRow } from './records'
import { litresText, shareText, toSlices } from './shares'

/**
 * Rounds each share to one decimal, so the shares of a list need not add up to 100.
 */
const rowsOf = (amounts: number[], expectAmountCount: number): DosageRow[] =>
  amounts.map((expectAmount, index) => ({
    shipyardName: `船厂${index}`,
    expectAmount,
    proportion: Number(((expectAmount / expectAmountCount) * 100).toFixed(1)),
    expectAmountCount,
  }))

test('all behind the fifth row make one slice together, from the seventh row on', () => {
  const six = rowsOf([6, 5, 4, 3, 2, 1], 21)
  expect(toSlices(six, true).map(({ title }) => title)).toEqual(six.map(({ shipyardName }) => shipyardName))

  // The total of 1.2 is more than these rows hold. The last slice is what the first five leave:
  // 1.2 - 0.3 - 4 × 0.1 = 0.5 litres, and 100 - 25 - 4 × 8.3 = 41.8 per cent.
  const ten = rowsOf([0.3, 0.1, 0.1, 0.1, 0.1, 0.1, 0.1, 0.1], 1.2)
  expect(toSlices(ten, true)).toHaveLength(6)
  expect(toSlices(ten, true)[5]).toMatchObject({ title: '其他', amount: 0.5, value: 41.8 })
  expect(toSlices(ten, false)).toHaveLength(8)
})

test('a share of nothing is a dash, and litres keep three decimals at most', () => {
  const [none, some] = rowsOf([0, 12.5], 100) as [DosageRow, DosageRow]
  expect([shareText(none), shareText(some)]).toEqual(['-', '12.5%'])
  expect([12000.5, 0.1 + 0.2, 1234567].map(litresText)).toEqual(['12,000.5', '0.3', '1,234,567'])
})
