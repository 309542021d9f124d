/** The kind of code that stands on equipment for rent. */
const equipment = '3'

/** The id of the equipment on which a QR code stands; undefined for all other codes. They are pairs as "id=12&type=3". */
export function equipmentOf(code: string) {
  const pairs = [...new URLSearchParams(code)].map(([key, value]) => [key.toLowerCase(), value] as const)
  const { id, type } = Object.fromEntries(pairs)
  return type === equipment && id ? id : undefined
}
