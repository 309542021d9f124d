/*
 * Checks which text summaryLines makes of a field, depending on its tagIcon, and that a field
 * without a value is dropped.
 */
import { expect, test } from 'vitest'
import type { FieldSummary } from './records'
import { summaryLines } from './summaries'

// The epoxy row holds plain text instead of JSON, so the value itself becomes the text.
test.each<[Partial<FieldSummary>, string]>([
  [{ value: '3680.00', tagIcon: 'calculate' }, '3680.00'],
  [{ value: '{"Id":"9","PrjName":"3号坞排水泵大修"}', tagIcon: 'simple' }, '3号坞排水泵大修'],
  [{ value: '旧项目', tagIcon: 'epoxy' }, '旧项目'],
  [{ value: '/a.pdf,/b.jpg', tagIcon: 'upload' }, '2个附件'],
])('%o reads "%s"', (summary, text) => {
  expect(summaryLines([{ label: '项', ...summary } as FieldSummary])).toEqual([{ label: '项', text }])
})

test('what was left empty has no line', () => {
  expect(summaryLines([{ label: '附件', tagIcon: 'upload' } as FieldSummary])).toEqual([])
})
