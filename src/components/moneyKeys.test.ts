/*
 * Replays key sequences through pressKey, starting from an empty amount, and compares the text
 * that results.
 */
import { expect, test } from 'vitest'
import { pressKey } from './moneyKeys'

test.each([
  ['0', '0.'],
  ['.', '0.'],
  ['0 5', '0.5'],
  ['1 2 . 5 . 6 7', '12.56'],
  ['0 delete 7', '0'],
  ['0 delete delete 7', '7'],
  ['delete', ''],
])('the keys %s write %s', (keys, amount) => expect(keys.split(' ').reduce(pressKey, '')).toBe(amount))
