import gcoord from 'gcoord'

/** What the map page posts. Its point is in the map service's own coordinates (BD-09). */
interface MapPickMessage {
  point?: { lng?: unknown; lat?: unknown }
  specAddress?: string
  /** In km. */
  seachNum?: string | number
}

/** A place where people may clock in, as the server takes it. */
export interface ClockPlace {
  Longitude: number
  Latitude: number
  RangeName: string
  Range: number
}

/** The picked place; nothing when the message has no point. */
export function readPick(message: unknown): ClockPlace | undefined {
  const { point, specAddress = '', seachNum } = (message ?? {}) as MapPickMessage
  const { lng, lat } = point ?? {}
  if (!isNumber(lng) || !isNumber(lat)) return
  const [Longitude, Latitude] = gcoord.transform([lng, lat], gcoord.BD09, gcoord.GCJ02)
  return { Longitude, Latitude, RangeName: String(specAddress), Range: Number(seachNum) || 3 }
}

const isNumber = (value: unknown): value is number => Number.isFinite(value)
