import { checkSystemEnableLocation } from '@/phone/permissions'
import { currentPosition } from '@/phone/position'
import type { Position } from '@/phone/position'
import { fail } from './deviceFailure'
import { $http } from './http'
import { permissionAccess } from './permission'

export interface PositionResult extends Position {
  formatted_Address: string
}

/** The phone's position in GCJ-02, the coordinates of the server, with its address. */
export async function positioning(): Promise<PositionResult> {
  if (!(await checkSystemEnableLocation())) fail('定位没有开启，请先开启', '1')
  await permissionAccess()
  const position = await currentPosition().catch(() => fail('定位获取失败', '4'))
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
