/*
 * Checks that toSections groups rows by heading and that rowsBetween picks the rows that a stretch
 * of the list touches.
 */
import { expect, test } from 'vitest'
import { headingHeight, rowHeight, rowsBetween, toSections } from './sections'

const names = ['安', '白', '毕', '阿', '1号']
const sections = toSections(names, (name) => ({ 安: 'A', 阿: 'A', 白: 'B', 毕: 'B' })[name] ?? '#')

test('people stand together, in the order in which their letters come up', () => {
  expect(sections.map(({ heading, rows }) => heading + rows.join(''))).toEqual(['A安阿', 'B白毕', '#1号'])
})

// In the third case the second section begins at 148 px, so 266 px is place 1.5 in it: one row is
// skipped and the half-visible one is drawn.
test.each([
  { from: 0, to: 10000, drawn: ['0安阿', '0白毕', '0 1号'] },
  { from: headingHeight + rowHeight, to: headingHeight + 2 * rowHeight, drawn: ['1阿', '0', '0'] },
  { from: 2 * headingHeight + 3.5 * rowHeight, to: 10000, drawn: ['2', '1毕', '0 1号'] },
  { from: 9000, to: 10000, drawn: ['2', '2', '1'] },
  { from: -500, to: 0, drawn: ['0', '0', '0'] },
])('from $from to $to px, $drawn are drawn', ({ from, to, drawn }) => {
  const found = sections.map((section) => rowsBetween(section, from, to))
  expect(found.map(({ before, rows }) => before + rows.join('').replace(/^1号/, ' 1号'))).toEqual(drawn)
})
