/*
 * Checks how RecordTable turns loosely typed call fields into the types of its blank row, refuses
 * what does not fit, and applies partial changes.
 */
import { expect, test } from 'vitest'
import { RecordTable } from './recordTable'

const blank = { name: '', count: 1, days: 0, tags: [] as string[], ownerId: '' }
const store = () => new RecordTable<typeof blank & { id: string }>('id', () => blank)

test('the fields of a call are read as what the record has', () => {
  const sent = { id: '9', name: 110, count: '2.5', days: 'null', tags: '["a"]', isAdmin: true } as never
  // The sent id gives way to the first counted one, 'null' falls back to the blank 0, and isAdmin
  // is dropped because the blank row lacks it.
  expect(store().add(sent)).toEqual({ id: '1', name: '110', count: 2.5, days: 0, tags: ['a'], ownerId: '' })
})

test.each([
  { count: 'two' },
  { count: 'Infinity' },
  { count: {} },
  { name: { text: '甲' } },
  { name: ['甲'] },
  { tags: 7 },
  { tags: '{}' },
])('a value of another type is refused: %o', (fields) => {
  const table = store()
  expect(() => table.add(fields as never)).toThrow(/请输入数字|参数错误/)
  // Fields are read before a row is put, so a refusal stores nothing.
  expect(table.list()).toEqual([])
})

test('a change touches what was sent', () => {
  const table = store()
  const { id } = table.add({ name: '甲', count: 3, tags: ['a'] })
  table.change(id, { name: undefined, count: null as never, days: 4 })
  expect(table.get(id)).toMatchObject({ name: '甲', count: 1, days: 4, tags: ['a'] })
})
