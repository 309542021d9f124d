/*
 * Covers the order of the checks: "a1!" has three classes but is too short, hence 1, while one
 * unknown character makes a longer password 0.
 */
import { expect, test } from 'vitest'
import { passwordStrength } from './passwordStrength'

test.each([
  ['', 0],
  ['a1!', 1],
  ['abcdef', 1],
  ['abc123', 2],
  ['abc12。', 3],
  ['abc 123', 0],
  ['abc12’', 0],
  ['密码abc1', 0],
])('"%s" has strength %i', (password, strength) => {
  expect(passwordStrength(password)).toBe(strength)
})
