/*
 * Turns a point into the address of the nearest known place, or into a null result when that place
 * is too far off.
 */
import { distance } from '@/core/distance'
import { places } from '../../outside/places'
import type { Calls } from '../../core/subject'

/** Beyond this, in kilometres, the map service knows nothing. */
const farthest = 300

export const geocoder: Calls = ({ on }) => {
  on<{ lng: string; lat: string }>('POST api/PublicMethod/GeoCoder', ({ body }) => {
    const point = { lng: Number(body.lng), lat: Number(body.lat) }
    // Sorts a copy, as places is shared between calls; with no places at all, nearest is
    // undefined.
    const [nearest] = places.toSorted((a, b) => distance(point, a) - distance(point, b))
    if (!nearest || distance(point, nearest) > farthest) return { result: null }
    return { result: { addressComponent: nearest.addressComponent, formatted_Address: nearest.address } }
  })
}
