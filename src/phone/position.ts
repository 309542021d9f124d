import gcoord from 'gcoord'

export interface Position {
  longitude: number
  latitude: number
  /** In metres. */
  accuracy: number
}

/** Where the phone is, in GCJ-02, as Chinese maps have it. The web view itself gives WGS-84, hundreds of metres beside. */
export async function currentPosition(): Promise<Position> {
  const { coords } = await new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: 15_000 }),
  )
  const [longitude, latitude] = gcoord.transform(
    [coords.longitude, coords.latitude],
    gcoord.WGS84,
    gcoord.GCJ02,
  )
  return { longitude, latitude, accuracy: coords.accuracy }
}
