/*
 * Checks the life of a form's fields: reading the definition, copying and removing groups, and
 * flattening the fields into what the server gets. The groups are changed in place, so each test
 * builds its own fields.
 */
import { expect, test } from 'vitest'
import type { FormField } from '../records'
import { flatList } from './formValue'
import { readContent } from './readContent'
import { addCopy, removeCopy } from './rowGroups'

const group = (vModel: string, ...children: FormField[]): FormField => ({
  vModel,
  label: vModel,
  layout: 'rowFormItem',
  children,
})
/**
 * Joins name and number: `g` before any numbering, `g1` and `g2` with two groups, `g0` once a
 * single one is left.
 */
const names = (fields: FormField[]) => fields.map(({ vModel, labeIndex = '' }) => `${vModel}${labeIndex}`)

test('a copy stands behind its group, and groups are numbered as soon as there are several', () => {
  const fields = [{ vModel: 'a' }, group('g'), { vModel: 'b' }]
  addCopy(fields, 1)
  expect(names(fields)).toEqual(['a', 'g1', 'g2', 'b'])
  // Only the inserted group carries the mark `copy`; the one it was made from stays unmarked.
  expect(fields.map(({ copy }: FormField) => copy)).toEqual([undefined, undefined, 'copy', undefined])
  removeCopy(fields, 2)
  expect(names(fields)).toEqual(['a', 'g0', 'b'])
})

test('a copy keeps the values but no files; an empty one keeps nothing', () => {
  const files = [{ id: '7', url: '/7.jpg' }]
  const fields = [
    group(
      'g',
      { vModel: 'project', defaultValue: '9', prjName: '水泵大修' },
      group('inner', { vModel: 'papers', tagIcon: 'upload', defaultValue: ['7'], files }),
    ),
  ]
  // Both copies go directly behind index 0, so the second call pushes the empty one from index 1
  // to 2. That gives the order original, copy, empty below.
  addCopy(fields, 0, true)
  addCopy(fields, 0)
  const [original, copy, empty] = fields.map(({ children }) => children!)
  expect(copy![0]).toMatchObject({ defaultValue: '9', prjName: '水泵大修' })
  // The upload sits in a group within the group, so this also proves that clearing goes down
  // through all levels.
  expect(copy![1]!.children![0]).toMatchObject({ defaultValue: [], files: [] })
  expect(empty![0]).toMatchObject({ defaultValue: null, prjName: undefined })
  // Clearing the copies must not reach the original, which holds because a copy shares no objects
  // with it.
  expect(original![1]!.children![0]).toMatchObject({ defaultValue: ['7'], files })
})

test('the server gets every value in its order, also of groups within groups', () => {
  const value = (tagIcon: FormField['tagIcon'], defaultValue: unknown, more: Partial<FormField> = {}) =>
    flatList([{ vModel: 'x', tagIcon, defaultValue, ...more }])[0]
  // Zero and false are values and must survive, while an empty or undefined text becomes null.
  // Only an amount is turned into a text with decimals: 0 gives 0.00, but null stays null.
  const sent = [
    value('number', 0),
    value('amount', 0),
    value('amount', 120, { precision: 0 }),
    value('amount', null),
    value('input', ''),
    value('upload', []),
    value('radio', false),
    value('input', undefined),
  ]
  expect(sent.map((item) => (item as { defaultValue: unknown }).defaultValue)).toEqual([
    0,
    '0.00',
    '120.00',
    null,
    null,
    [],
    false,
    null,
  ])

  const inner = group('inner', {
    vModel: 'x',
    label: 'X',
    required: true,
    tagIcon: 'input',
    defaultValue: 'x',
  })
  // Compared as text because the order of the keys counts here, which `toEqual` would ignore. It
  // also shows that `vModel` is left out.
  expect(JSON.stringify(flatList([group('outer', inner)]))).toBe(
    '[{"layout":"rowFormItem","label":"outer","children":[{"layout":"rowFormItem","label":"inner","children":' +
      '[{"label":"X","asSummary":false,"required":true,"defaultValue":"x","tagIcon":"input"}]}]}]',
  )
})

// The cases fail at different points: no text, broken JSON, JSON without an object, and an object
// whose `fields` is no array.
test.each([undefined, '', '{', 'null', '{"fields":1}'])('%s defines no form', (text) =>
  expect(readContent(text)).toEqual({ fields: [] }),
)
