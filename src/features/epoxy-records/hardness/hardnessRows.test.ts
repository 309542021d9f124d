/*
 * Checks which hardness rows count as changed and when a form counts as measured. Both helpers
 * build their groups through `toFormGroups`, as the functions under test compare rows with the
 * `stored` copy made there.
 */
import { expect, test } from 'vitest'
import type { HardnessRow } from '../records'
import { changedRows, isMeasured, toFormGroups } from './hardnessRows'

const inGroup = (...shipDataDetail: HardnessRow[]) => toFormGroups([{ title: '左侧垫块', shipDataDetail }])
const row = (id: string, dataName?: string, dataValue?: number | null): HardnessRow => ({
  id,
  sort: Number(id),
  dataName,
  dataValue,
})

test('rows are sent when they were typed, cleared or set to 0, and not when they stayed empty', () => {
  const groups = inGroup(row('1', '首点', 42), row('2', '尾点', 44), row('3', '中点', 40), row('4'), row('5'))
  const [, second, third, fourth, fifth] = groups[0]!.shipDataDetail
  second!.dataValue = null
  third!.dataValue = 0
  // Row 4 came without name and value; '' and null are what `toFields` makes of that, so it counts
  // as unchanged.
  Object.assign(fourth!, { dataName: '', dataValue: null })
  Object.assign(fifth!, { dataName: '新点', dataValue: 41 })
  expect(changedRows(groups)).toEqual([
    { id: '2', dataName: '尾点', dataValue: null },
    { id: '3', dataName: '中点', dataValue: 0 },
    { id: '5', dataName: '新点', dataValue: 41 },
  ])
})

// The value 0 is a reading, while a missing name or value is none.
test.each([
  [row('1', '首点'), false],
  [row('1', '', 42), false],
  [row('1', '首点', 0), true],
])('a name and a value are a reading: %j', (reading, expected) => {
  expect(isMeasured(inGroup(row('2'), reading))).toBe(expected)
})
