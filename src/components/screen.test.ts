/*
 * Checks how tapped chips become chosen keys, and how default picks are applied to groups without
 * touching the page's own.
 */
import { expect, it } from 'vitest'
import { chosenKeys, defaultPicks, keysFromChips, withPicks } from './screen'

const times = (show: boolean, chosen: number[]) => ({
  name: '时间',
  key: 'time',
  show,
  list: [0, 1, 7].map((key) => ({
    name: `${key}`,
    key,
    show: chosen.includes(key),
    default: key === 0,
    days: key,
  })),
})

// Chips list the old choice as well: from [0, 1] the chosen 0 is dropped and 1 stays.
it.each([
  ['another option of a single choice', true, [0], [0, 1], [1]],
  ['the chosen option of a single choice', true, [0], [], []],
  ['a further option', false, [0, 7], [0, 1, 7], [0, 1, 7]],
  ['a chosen option of several', false, [0, 7], [7], [7]],
])('a tap on %s', (_, isSingle, before, chips, after) => {
  expect(keysFromChips(times(isSingle, before), chips)).toEqual(after)
})

it('picks change a copy, which keeps what the page has added', () => {
  const page = [times(false, [1, 7])]
  // Only key 0 is a default, so 1 and 7 lose their mark in the copy.
  const shown = withPicks(page, defaultPicks(page))
  expect(chosenKeys(shown, 'time')).toEqual([0])
  expect(chosenKeys(page, 'time')).toEqual([1, 7])
  expect(shown[0]!.list[2]!.days).toBe(7)
})
