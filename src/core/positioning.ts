import { checkSystemEnableLocation } from '@/phone/permissions'
import { currentPosition } from '@/phone/position'
import type { Position } from '@/phone/position'
import { fail } from './deviceFailure'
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

/** The same with its address, for which the server is asked. */
export async function positioning(): Promise<PositionResult> {
  const position = await phonePosition()
  // A position counts without its address, too.
  const address = await findAddress(position).catch(() => undefined)
  return { ...position, formatted_Address: address || '未获取定位信息' }
}

async function findAddress({ longitude, latitude }: Position) {
  const { data } = await $http.post<{ result?: { formatted_Address?: string } }>({
    method: 'api/PublicMethod/GeoCoder',
    data: { lng: String(longitude), lat: String(latitude) },
  })
  return data.result?.formatted_Address
}
