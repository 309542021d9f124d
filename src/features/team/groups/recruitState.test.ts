/*
 * Checks text and action for no post, open posts and closed ones, at a fixed noon of 5 March, when
 * a deadline dated that same day still counts as open.
 */
import { expect, test } from 'vitest'
import { recruitStateOf } from './recruitState'

const now = Number(new Date(2026, 2, 5, 12))

test.each([
  [0, undefined, '', '项目招工'],
  [1, undefined, '招工中', '招工中'],
  [1, '2026-03-05 00:00:00', '招工中', '招工中'],
  [1, '2026-03-04 00:00:00', '招工结束', '招工'],
  [2, '2026-03-09 00:00:00', '招工结束', '招工'],
] as const)('post %i until %s', (dispatchStatus, deadline, text, action) => {
  expect(recruitStateOf({ dispatchStatus, deadline }, now)).toEqual({ text, action })
})
