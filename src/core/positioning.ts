import { checkSystemEnableLocation } from '@/phone/permissions'
import { currentPosition } from '@/phone/position'
import type { Position } from '@/phone/position'
import { fail } from './deviceFailure'
import { distance } from './distance'
import { $http } from './http'
import { permissionAccess } from './permission'

export interface PositionResult extends Position {
  formatted_Address: string
}

/** The phone's position in GCJ-02, the coordinates of the server. */
export async function phonePosition(): Promise<Position> {
  if (!(await checkSystemEnableLocation())) fail('定位没有开启，请先开启', '1')
  await permissionAccess()
  return currentPosition().catch(() => fail('定位获取失败', '4'))
}

/** The same with its address. */
export async function positioning(): Promise<PositionResult> {
  const position = await phonePosition()
  return { ...position, formatted_Address: (await addressOf(position)) || '未获取定位信息' }
}

let known: { place: Position; address: string } | undefined

/** The server is asked once for people who stay within 50 m. A position counts without its address, too. */
export async function addressOf(place: Position) {
  if (known && distance(toPoint(known.place), toPoint(place)) <= 0.05) return known.address
  const address = await findAddress(place).catch(() => undefined)
  if (address) known = { place, address }
  return address
}

const toPoint = ({ latitude, longitude }: Position) => ({ lat: latitude, lng: longitude })

async function findAddress({ longitude, latitude }: Position) {
  const { data } = await $http.post<{ result?: { formatted_Address?: string } }>({
    method: 'api/PublicMethod/GeoCoder',
    data: { lng: String(longitude), lat: String(latitude) },
  })
  return data.result?.formatted_Address
}
