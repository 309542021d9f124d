import gcoord from 'gcoord'
import { isInstalled, isIos } from './system'

export interface Position {
  longitude: number
  latitude: number
  /** In metres. */
  accuracy: number
}

/** Where the phone is, in GCJ-02, as Chinese maps have it. The phone itself gives WGS-84, hundreds of metres beside. */
export async function currentPosition(): Promise<Position> {
  const { coords } = await (isInstalled && isIos ? askPlugin() : askWebView())
  const [longitude, latitude] = gcoord.transform(
    [coords.longitude, coords.latitude],
    gcoord.WGS84,
    gcoord.GCJ02,
  )
  return { longitude, latitude, accuracy: coords.accuracy }
}

/** On Android this works without Google's services, too, which the plugin needs. */
const askWebView = () =>
  new Promise<GeolocationPosition>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(resolve, reject, { enableHighAccuracy: true, timeout: 15_000 }),
  )

/** The web view of iOS asks the user again, beside the app, or refuses what isn't loaded over https. */
async function askPlugin() {
  const { Geolocation } = await import('@capacitor/geolocation')
  return Geolocation.getCurrentPosition({ enableHighAccuracy: true })
}
