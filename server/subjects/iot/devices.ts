/*
 * Binds devices to areas and shows them from two sides: those of one area, and the whole stock of
 * a company with the place where each is in use. A binding with status 1 is in force, and one with
 * status 0 only remembers that the device was there. checkFree keeps a device from being in force
 * in two areas at once, so it has to run before any binding is set to 1. Each call first checks
 * the user's role in the project, through areaOf, checkTeam or bindingOf.
 */
import type { PageResult } from '@/core/records'
import type { IotDevice, IotDeviceStock } from '@/features/iot/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { areaOf, checkTeam, ownerOf, projectOfArea } from './areas'
import type { OwnerQuery } from './areas'

const airSwitch = '2'
/** What stands for the use of a device that is no air switch. */
const noUse = 4

export const devices: Calls = ({ on, store }) => {
  on<PageQuery & { pageIndex?: number; areaId: string }>(
    'POST PROC api/qel_IOT/iOT_GetAreaDeviceList',
    ({ body, user }): PageResult<IotDevice> => {
      const area = areaOf(store, user, body.areaId)
      // Undone bindings are listed too, so that they can be bound again from here.
      const found = store.iotBindings.list({ areaId: area.id }).map((binding) => {
        // These four are split off so that spreading the device can't give them away. In the
        // result later spreads win, so id is that of the binding, which the calls for rebinding
        // and deleting expect.
        const { isOnline, videoUrl, autoControlStatus, isSwitchNotify, ...device } = store.iotDevices.get(
          binding.deviceId,
        )
        const deviceStatus = isOnline ? 1 : 0
        return {
          // A switch comes with the thresholds of its area.
          ...area,
          ...device,
          ...binding,
          deviceStatus,
          onlineStatus: deviceStatus,
          // What a device shows and does is seen only where it is bound.
          ...(binding.status && { videoUrl, autoControlStatus, isSwitchNotify }),
        }
      })
      // The page may come under either name; page wins if both are there.
      return paged(found, { ...body, page: body.page ?? body.pageIndex })
    },
  )

  on<PageQuery & OwnerQuery>(
    'POST PROC api/qel_IOT/iOT_GetDeviceList',
    ({ body, user }): PageResult<IotDeviceStock> => {
      // The stock is that of the project's company, so it includes devices in use at its other
      // projects.
      const { corpId } = checkTeam(store, user, ownerOf(body))
      const found = store.iotDevices
        .list({ corpId })
        .filter(({ deviceName, deviceNo }) => hasText([deviceName, deviceNo], body.searchValue))
      /** Whose device it is now. */
      const describeUse = (deviceId: string) => {
        // One lookup is enough, as checkFree allows a device only one area in force.
        const binding = store.iotBindings.find({ deviceId, status: 1 })
        if (!binding) return { isBindArea: 0 as const }
        const { prjId, prjCode } = projectOfArea(store, store.iotAreas.get(binding.areaId))
        // A project may have no such team member; prjManager is then undefined.
        const manager = store.teamMembers.find({ prjInfoId: prjId, identity: '1' })
        return {
          isBindArea: 1 as const,
          prjCode,
          prjManager: manager && store.users.get(manager.userId).name,
        }
      }
      const stock = found.map(({ id, deviceName, deviceNo, deviceType, isOnline }) => ({
        id,
        deviceName,
        deviceNo,
        deviceType,
        deviceStatus: isOnline ? 1 : 0,
        ...describeUse(id),
      }))
      return paged(stock, body)
    },
  )

  on<{ areaId: string; deviceId: string; deviceUseType: number }>(
    'POST PROC api/qel_IOT/iOT_AddAreaDevice',
    ({ body, user }) => {
      const { id: areaId, ...owner } = areaOf(store, user, body.areaId)
      const { corpId } = projectOfArea(store, owner)
      const { id: deviceId, deviceType } = store.iotDevices.get(body.deviceId)
      // The search for both ids finds nothing if the device belongs to another company, even
      // though the device exists.
      if (!store.iotDevices.find({ id: deviceId, corpId })) throw new Refusal('该设备不属于本项目的施工单位')
      const isSwitch = deviceType === airSwitch
      // Only a switch needs a chosen use. For other devices the value sent is ignored and noUse is
      // stored.
      if (isSwitch && ![1, 2, 3].includes(body.deviceUseType)) throw new Refusal('请选择类型')

      checkFree(deviceId, areaId)
      const binding = {
        areaId,
        deviceId,
        deviceUseType: isSwitch ? body.deviceUseType : noUse,
        status: 1 as const,
      }
      // A device that was in this area before gets its old binding back with status 1, so the area
      // doesn't list it twice.
      const earlier = store.iotBindings.find({ areaId, deviceId })
      if (earlier) store.iotBindings.change(earlier.id, binding)
      else store.iotBindings.add(binding)
    },
  )

  on<{ id: string; status: 0 | 1 }>('POST PROC api/qel_IOT/iOT_AnewBindAreaDevice', ({ body, user }) => {
    const { id, deviceId, areaId } = bindingOf(store, user, body.id)
    // Whatever was sent is brought down to 0 or 1.
    const status = body.status ? 1 : 0
    // Undoing a binding can't cause a clash, so only binding again is checked: meanwhile the
    // device may have gone to another area.
    if (status) checkFree(deviceId, areaId)
    store.iotBindings.change(id, { status })
  })

  on<{ id: string }>('POST PROC api/qel_IOT/iOT_DeleteAreaDevice', ({ body, user }) =>
    store.iotBindings.remove(bindingOf(store, user, body.id).id),
  )

  function checkFree(deviceId: string, areaId: string) {
    // A binding in the same area is no obstacle, so adding a device again where it already is just
    // updates it.
    const isTaken = store.iotBindings.list({ deviceId, status: 1 }).some((other) => other.areaId !== areaId)
    if (isTaken) throw new Refusal('该设备正在其他区域使用')
  }
}

/** Gives a binding to who belongs to the project. */
function bindingOf(store: Store, user: User, id: string) {
  const binding = store.iotBindings.get(id)
  // Called for its check alone: it throws if the user has no role in the area's project.
  areaOf(store, user, binding.areaId)
  return binding
}

/** An undone binding says nothing any more of the device, which may be somebody else's by now. */
export function boundDevice(store: Store, user: User, id: string) {
  // The role is checked before the status, so a stranger is refused instead of getting undefined.
  const { status, deviceId } = bindingOf(store, user, id)
  return status ? store.iotDevices.get(deviceId) : undefined
}
