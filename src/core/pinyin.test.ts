/*
 * Checks surname readings that differ from the usual ones, and that digits, brackets, accented
 * letters and empty names give '#'.
 */
import { expect, test } from 'vitest'
import { getFirstLetter } from './pinyin'

test.each([
  ['张三', 'Z'],
  ['曾国强', 'Z'],
  ['单雄', 'S'],
  ['仇英', 'Q'],
  ['尉迟恭', 'Y'],
  ['欧阳锋', 'O'],
  ['吕布', 'L'],
  ['tom', 'T'],
  [' 李四', 'L'],
  ['1号仓库', '#'],
  ['(王)', '#'],
  ['Émile', '#'],
  ['', '#'],
  [null, '#'],
])('%s is filed under %s', (name, letter) => {
  expect(getFirstLetter(name)).toBe(letter)
})
