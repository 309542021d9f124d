/*
 * Checks `computeFormulas`, which writes the results into the `defaultValue` of the formula
 * fields. One test follows a group through copying and removal, the other runs single expressions
 * with their edge cases.
 */
import { expect, test } from 'vitest'
import type { FormField, FormulaToken } from '../records'
import { addCopy, removeCopy } from '../form/rowGroups'
import { computeFormulas } from './formulas'

const field = (vModel: string, defaultValue?: unknown): FormField => ({ vModel, defaultValue })
const formula = (vModel: string, ...expression: FormulaToken[]): FormField => ({
  vModel,
  type: 'calculate',
  expression,
})
const ref = (vModel: string) => ({ vModel })

/**
 * Names a field within the group by the group's name, a dot and its own name. Each call builds new
 * objects, as the test changes them.
 */
const items = (): FormField => ({
  vModel: 'items',
  layout: 'rowFormItem',
  children: [
    field('price', 2),
    field('count', 3),
    formula('subtotal', ref('items.price'), '×', ref('items.count')),
  ],
})
const valueOf = ({ defaultValue }: FormField) => defaultValue

test('each copy of a group counts for itself, and all of them for the total', () => {
  const fields = [field('fee', 4), items(), formula('total', ref('items.subtotal'), '+', ref('fee'))]
  addCopy(fields, 1)
  // The copy starts with the values 2 and 3 of its group, so it needs its own to show that the two
  // are counted apart.
  Object.assign(fields[2]!.children![0]!, { defaultValue: 1.5 })
  Object.assign(fields[2]!.children![1]!, { defaultValue: 2 })
  computeFormulas(fields)
  expect(fields.slice(1, 3).map(({ children }) => valueOf(children![2]!))).toEqual(['6.00', '3.00'])
  // The copy has moved the total to index 3. Subtotals 2 × 3 = 6 and 1.5 × 2 = 3, plus the fee of
  // 4, give 13.
  expect(valueOf(fields[3]!)).toBe('13.00')

  removeCopy(fields, 2)
  computeFormulas(fields)
  // Without the copy the total is back at index 2 and counts 6 + 4.
  expect(valueOf(fields[2]!)).toBe('10.00')
})

// Results are texts with two decimals, or empty. 1.005 has to give 1.01, though plain `toFixed(2)`
// yields 1.00, because its binary value lies slightly below the half.
test.each<[string, FormulaToken[], unknown]>([
  ['one value', [ref('five')], '5.00'],
  ['nothing left', [ref('five'), '-', ref('five')], '0.00'],
  ['half a cent', [1.005], '1.01'],
  ['less than a cent', [1, '÷', 10000000], '0.00'],
  ['half a cent below zero', [0, '-', 1.005], '-1.01'],
  ['a negative value behind an operator', [ref('five'), '+', ref('minus')], '3.00'],
  ['a missing value at the end', [ref('five'), '+', ref('empty')], '0.00'],
  ['an empty text as zero', [ref('five'), '+', ref('blank')], '5.00'],
  ['a word', [ref('word')], '0.00'],
  ['a division by zero', [ref('five'), '÷', 0], ''],
  ['an operator without a meaning', [ref('five'), '%', 2], ''],
])('%s', (_, expression, result) => {
  const fields = [
    field('five', 5),
    field('minus', -2),
    field('empty', null),
    field('blank', ''),
    field('word', '五'),
    formula('result', ...expression),
    formula('next', ref('five')),
  ]
  computeFormulas(fields)
  // `next` stands behind the formula under test: its 5.00 proves that an empty result doesn't stop
  // the formulas that follow.
  expect(fields.slice(-2).map(valueOf)).toEqual([result, '5.00'])
})
