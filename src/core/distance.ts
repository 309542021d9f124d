interface Point {
  lat: number
  lng: number
}

const EARTH_RADIUS_KM = 6378.137

/** Kilometres between two points on the globe, to a tenth of a metre. */
export function distance(from: Point, to: Point): number {
  const lat1 = radians(from.lat)
  const lat2 = radians(to.lat)
  const haversine =
    Math.sin((lat1 - lat2) / 2) ** 2 +
    Math.cos(lat1) * Math.cos(lat2) * Math.sin(radians(from.lng - to.lng) / 2) ** 2
  return Math.round(2 * Math.asin(Math.sqrt(haversine)) * EARTH_RADIUS_KM * 10_000) / 10_000
}

const radians = (degrees: number) => (degrees * Math.PI) / 180
