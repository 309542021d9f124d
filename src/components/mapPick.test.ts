/*
 * Feeds readPick what a map page may post: a numeric point gives a place, a missing, textual or
 * NaN coordinate gives undefined.
 */
import { expect, test } from 'vitest'
import { readPick } from './mapPick'

const point = { lng: 122.10659, lat: 30.005634 }

test('a picked point is stored in the coordinates of the phones', () => {
  const place = readPick({ point, specAddress: '东礁船厂', seachNum: '2' })!
  expect(place).toMatchObject({ RangeName: '东礁船厂', Range: 2 })
  // Four digits allow a difference below 0.00005 degrees, roughly five metres.
  expect(place.Longitude).toBeCloseTo(122.1, 4)
  expect(place.Latitude).toBeCloseTo(30, 4)
})

test('without a number the range is three kilometres', () => {
  // Number('') is 0, which is falsy, so 3 takes its place.
  expect(readPick({ point, seachNum: '' })).toMatchObject({ Range: 3 })
})

test.each([
  undefined,
  'text',
  {},
  { point: {} },
  { point: { lng: '122.1', lat: 30 } },
  { point: { lng: NaN, lat: 30 } },
])('%o is no picked point', (message) => {
  expect(readPick(message)).toBeUndefined()
})
