/*
 * Checks that `byPinyin` sorts by letter, then by name, with "#" last.
 */
import { expect, test } from 'vitest'
import { byPinyin } from './initials'

test('people stand under their letters, and all others behind them', () => {
  // The first character is the letter, the rest the name: "TTom" is Tom under "T".
  const people = ['#1号仓库', 'Z曾国强', 'Z张三', 'A安文', 'S单雄', 'TTom', 'A阿明'].map((text) => ({
    initial: text.slice(0, 1),
    customerName: text.slice(1),
  }))
  expect(people.toSorted(byPinyin).map(({ customerName }) => customerName)).toEqual([
    '阿明',
    '安文',
    '单雄',
    'Tom',
    '曾国强',
    '张三',
    '1号仓库',
  ])
})
