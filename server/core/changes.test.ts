/*
 * Checks that records stay right when calls write, fail or overlap. One list of writes serves two
 * tests: lookup by a field must agree with a look at each row, and a failing `allOrNothing` must
 * leave the table as it began. The last tests cover a refusal that keeps its changes and two calls
 * that arrive together.
 */
import { expect, test } from 'vitest'
import { startPlatform } from '../testClient'
import { allOrNothing } from './changes'
import { Refusal } from './subject'
import { Table } from './table'

interface Note {
  id: string
  text: string
  tags?: string[]
}

/**
 * Ids follow the order of adding: the writes below reach 甲 as `1` and 乙 as `2`.
 */
const notes = () => {
  const table = new Table<Note>()
  for (const text of ['甲', '乙', '丙']) table.add({ text, tags: ['new'] })
  return table
}

/** By looking at each row, and by the field, as the table remembers it. */
const found = (table: Table<Note>) =>
  ['甲', '乙', '丙', '丁', '戊'].map((text) => [
    table.list((note) => note.text === text),
    table.list({ text }),
  ])

/**
 * Both tests run a write twice on the same table, so each must also work on its own result.
 */
const changes: [string, (table: Table<Note>) => void][] = [
  ['an added row', (table) => table.add({ text: '丁' })],
  ['a row set anew', (table) => table.put({ id: '2', text: '丁' })],
  ['a changed row', (table) => table.change('1', { text: '丁', tags: undefined })],
  ['removed rows, in their place', (table) => ['1', '2'].forEach((id) => table.remove(id))],
  ['a field that was set', (table) => void (table.get('1').text = '丁')],
  ['a field that was taken out', (table) => void delete table.get('1').tags],
  ['a list inside a row', (table) => void table.get('1').tags!.splice(0, 1, 'old', 'read')],
  [
    'a row that was changed, removed and added again',
    (table) => {
      table.change('2', { text: '丁' })
      table.remove('2')
      table.put({ id: '2', text: '戊' })
    },
  ],
]

test.each(changes)('rows are found by a field after %s', (_, write) => {
  const table = notes()
  // Looking before each write lets the table remember its answers; one that the write left
  // outdated shows in the next look.
  for (let time = 0; time < 2; time++) {
    for (const [searched, remembered] of found(table)) expect(remembered).toEqual(searched)
    write(table)
  }
  for (const [searched, remembered] of found(table)) expect(remembered).toEqual(searched)
})

test.each(changes)('a call that fails takes back %s', async (_, write) => {
  const table = notes()
  const failing = allOrNothing(async () => {
    write(table)
    // The second write comes after a wait, so it is taken back only if the running call is still
    // known by then.
    await Promise.resolve()
    found(table)
    write(table)
    throw new Refusal('没有权限')
  })
  await expect(failing).rejects.toThrow('没有权限')
  expect(table.list()).toEqual(notes().list())
  expect(found(table)).toEqual(found(notes()))
})

test('what is written stays after a success, and where a refusal says so', async () => {
  const table = notes()
  await allOrNothing(() => table.remove('1'))
  const counting = allOrNothing(() => {
    table.change('2', { text: '丁' })
    throw new Refusal('验证码错误', { keepsChanges: true })
  })
  await expect(counting).rejects.toThrow()
  expect(table.list().map(({ text }) => text)).toEqual(['丁', '丙'])
})

test('no call sees what another one has only half done', async () => {
  const { call, onPublic, store } = startPlatform()
  onPublic('POST rename', async () => {
    store.users.change('1', { name: '半' })
    // Leaves the half-made name in the store for a while; if calls didn't take turns, the second
    // one could read 半.
    await new Promise((resolve) => setTimeout(resolve, 5))
    throw new Refusal('没有权限')
  })
  onPublic('GET name', () => store.users.get('1').name)
  const { name } = store.users.get('1')
  const [refused, read] = await Promise.all([call('POST rename'), call('GET name')])
  expect([refused.code, read.data]).toEqual([400, name])
})
