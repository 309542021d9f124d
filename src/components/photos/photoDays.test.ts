/*
 * Checks that byDay groups by calendar day, whether a T or a space precedes the time, and keeps
 * groups in order of first occurrence.
 */
import { expect, test } from 'vitest'
import { byDay } from './photoDays'

test('photos of one day form one group, wherever they stand in the list', () => {
  const times = ['2026-03-05T18:00:00', '2026-03-04 09:00:00', '2026-03-05 07:30:00']
  const photos = times.map((createTime, index) => ({ imgId: String(index), createTime }))
  const days = byDay(photos).map(({ day, photos: taken }) => [day, taken.map(({ imgId }) => imgId).join()])
  expect(days).toEqual([
    ['2026/03/05', '0,2'],
    ['2026/03/04', '1'],
  ])
})
