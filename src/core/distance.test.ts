/*
 * At 60° north a degree of longitude spans about half of its 111.3195 km at the equator, since cos
 * 60° is 0.5.
 */
import { expect, test } from 'vitest'
import { distance } from './distance'

test.each([
  [{ lat: 31.2, lng: 121.5 }, { lat: 31.2, lng: 121.5 }, 0],
  [{ lat: 31.2, lng: 121.5 }, { lat: 31.21, lng: 121.5 }, 1.1132],
  [{ lat: 0, lng: 10 }, { lat: 0, lng: 11 }, 111.3195],
  [{ lat: 60, lng: 10 }, { lat: 60, lng: 11 }, 55.6592],
])('distance from %o to %o is %d km', (from, to, km) => {
  expect(distance(from, to)).toBe(km)
})
