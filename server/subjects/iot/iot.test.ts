/*
 * Tests areas, devices, switches and equipment rental through the platform's calls, against seeded
 * data. Each test starts a platform of its own, so changes to areas, bindings or rentals don't
 * reach the next one. Most checks send a call as one of three people and look at the reply's code,
 * where 400 is a refusal; some then read the store to see what was kept.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  EquipmentRentEntry,
  IotArea,
  IotDevice,
  IotDeviceStock,
  IotSwitchRecord,
} from '@/features/iot/records'
import type { Path } from '../../core/subject'
import { startPlatform } from '../../testClient'

const [manager, worker, stranger] = ['13800000001', '13800000003', '13800000005']

/**
 * The two helpers differ in address and in reply: the PROC calls made by iot answer in result,
 * those made by rent in data. Both act as the manager unless another phone is given.
 */
function start() {
  const platform = startPlatform()
  const { store } = platform
  const iot = <Data = unknown>(name: string, body: object, phone = manager) =>
    platform.callAs<Data>(phone, `POST PROC api/qel_IOT/${name}`, body)
  const rent = <Data = unknown>(name: string, body: object, phone = manager) =>
    platform.callAs<Data>(phone, `POST api/qel_SF_Area_Info/${name}`, body)
  const area = store.iotAreas.find({ areaName: '电机干燥间' })!
  const device = (deviceNo: string) => store.iotDevices.find({ deviceNo })!
  const bindingOf = (deviceNo: string) => store.iotBindings.find({ deviceId: device(deviceNo).id })!
  return { ...platform, iot, rent, area, device, bindingOf }
}

test('only the team of a project reaches its areas and switches', async () => {
  const { callAs, area, bindingOf, device } = start()
  const { id } = bindingOf('AS-0205')
  // The order matters. The switch command needs an active binding, and the log by device id
  // answers an empty page, not a refusal, once there is none. So unbinding and deleting come last.
  const calls: [Path, object][] = [
    ['POST PROC api/qel_IOT/iOT_GetAreaList', { prjInfoId: area.common_Id, type: 1 }],
    ['POST PROC api/qel_IOT/iOT_AddArea', { common_Id: area.common_Id, common_Type: 1, areaName: '泵房' }],
    ['POST PROC api/qel_IOT/iOT_UpdateArea', { id: area.id, areaName: '烘房' }],
    ['POST PROC api/qel_IOT/iOT_GetAreaDeviceList', { areaId: area.id }],
    ['POST PROC api/qel_IOT/iOT_GetDeviceList', { prjInfoId: area.common_Id, type: 1 }],
    ['POST PROC api/qel_IOT/iOT_AddAreaDevice', { areaId: area.id, deviceId: device('TH-0130').id }],
    ['POST PROC api/qel_IOT/iOT_HumTemDeviceData', { id: bindingOf('TH-0117').id }],
    ['POST PROC api/qel_IOT/iOT_CommandSwitch', { id, switchStatus: 0 }],
    ['POST api/qel_IOT/iOT_HumTemDeviceDataByDeviceId', { deviceId: device('AS-0205').id }],
    ['POST PROC api/qel_IOT/iOT_AnewBindAreaDevice', { id, status: 0 }],
    ['POST PROC api/qel_IOT/iOT_DeleteAreaDevice', { id }],
    ['POST PROC api/qel_IOT/iOT_DeleteArea', { id: area.id }],
  ]
  for (const [path, body] of calls) {
    // The stranger goes first: a refused call must leave everything in place for the worker's call
    // that follows.
    expect((await callAs(stranger, path, body)).code, path).toBe(400)
    expect((await callAs(worker, path, body)).code, path).toBe(200)
  }
  // An empty area id is refused even for a member of the team.
  expect((await callAs(worker, 'POST PROC api/qel_IOT/iOT_GetAreaDeviceList', { areaId: '' })).code).toBe(400)
})

test('an area keeps 0 and what was never filled apart, and changes only what was sent', async () => {
  const { iot, store } = start()
  const plan = store.epoxyPlans.list()[0]!
  const owner = { common_Type: 2, common_Id: plan.id, common_String: 'HY1' }
  // Number('') is 0, so an empty field has to be told apart before conversion: '0' must come back
  // as 0, but '' and null as null.
  await iot('iOT_AddArea', {
    ...owner,
    areaName: '浇注舱',
    temMin: '0',
    temMax: '25.5',
    humMin: '',
    humMax: null,
  })
  const find = async () => {
    const { result } = await iot<PageResult<IotArea>>('iOT_GetAreaList', { prjInfoId: plan.id, type: '2' })
    return result.items
  }
  const [added] = await find()
  expect(added).toMatchObject({
    ...owner,
    temMin: 0,
    temMax: 25.5,
    humMin: null,
    humMax: null,
    airSwitchCount: 0,
  })

  // The owner fields are sent with other values to show that an update leaves them alone. A limit
  // sent as null is cleared, while temMax, which is not sent, stays 25.5.
  await iot('iOT_UpdateArea', {
    id: added!.id,
    common_Id: '9',
    common_Type: 1,
    temMin: null,
    isCheckTem: true,
  })
  expect(await find()).toEqual([{ ...added, temMin: null, isCheckTem: true }])
  // A name of blanks counts as no name.
  expect((await iot('iOT_UpdateArea', { id: added!.id, areaName: ' ' })).code).toBe(400)
})

test('a device serves one area at a time, and obeys only that one', async () => {
  const { iot, store, area, device, bindingOf } = start()
  const other = store.iotAreas.find({ areaName: '槽体固化区' })!
  const { id, deviceId } = bindingOf('AS-0205')
  const addToOther = () => iot('iOT_AddAreaDevice', { areaId: other.id, deviceId, deviceUseType: 1 })
  const stockEntry = async () => {
    // The number is written in small letters on purpose: the search must find AS-0205 all the
    // same.
    const query = { prjInfoId: other.common_Id, type: 1, searchValue: 'as-0205' }
    return (await iot<PageResult<IotDeviceStock>>('iOT_GetDeviceList', query)).result.items[0]
  }
  const { prjCode } = store.projects.get(area.common_Id)
  expect(await stockEntry()).toMatchObject({ isBindArea: 1, prjCode, prjManager: '陈志远' })
  // Refused because the device still has an active binding in the first area.
  expect((await addToOther()).code).toBe(400)

  await iot('iOT_AnewBindAreaDevice', { id, status: 0 })
  expect(await stockEntry()).toMatchObject({ isBindArea: 0 })
  // The old binding still exists with status 0, but commands through it no longer reach the
  // switch.
  expect((await iot('iOT_CommandSwitch', { id, switchStatus: 0 })).code).toBe(400)
  expect((await addToOther()).code).toBe(200)
  // The reply to the first try may have been lost.
  expect((await addToOther()).code).toBe(200)
  // The repeated call succeeded without adding a second binding.
  expect(store.iotBindings.list({ areaId: other.id, deviceId })).toHaveLength(1)
  // The old binding can't be revived while the device is active in the other area.
  expect((await iot('iOT_AnewBindAreaDevice', { id, status: 1 })).code).toBe(400)

  // A switch has a use, and a company lends nobody its devices.
  const free = device('AS-0214')
  // Use 4 is what the seed gives to devices that power nothing, so an air switch is refused with
  // it.
  expect(
    (await iot('iOT_AddAreaDevice', { areaId: area.id, deviceId: free.id, deviceUseType: 4 })).code,
  ).toBe(400)
  // This relies on find returning the stored row itself. The next call sends a use that was
  // accepted for a switch above, which leaves the company as the reason for the refusal.
  free.corpId = 'another'
  expect(
    (await iot('iOT_AddAreaDevice', { areaId: area.id, deviceId: free.id, deviceUseType: 1 })).code,
  ).toBe(400)
})

test('an area sees nothing more of a device that was unbound there', async () => {
  const { iot, area, bindingOf } = start()
  const listed = async (deviceNo: string) => {
    const { result } = await iot<PageResult<IotDevice>>('iOT_GetAreaDeviceList', { areaId: area.id })
    return result.items.find((device) => device.deviceNo === deviceNo)
  }
  // Shows that the address is there while the camera is bound, so that its absence below means
  // something.
  expect((await listed('CAM-0032'))?.videoUrl).toBeTruthy()
  for (const deviceNo of ['CAM-0032', 'AS-0205']) {
    await iot('iOT_AnewBindAreaDevice', { id: bindingOf(deviceNo).id, status: 0 })
    const unbound = await listed(deviceNo)
    expect(unbound).toMatchObject({ status: 0 })
    // The chain falls through to the last field only if the first two are missing, so one check
    // covers the camera's address and both switch states.
    expect(unbound?.videoUrl ?? unbound?.isSwitchNotify ?? unbound?.autoControlStatus).toBeUndefined()
  }
})

// The camera starts out bound in the project's area. If closing left that binding active, adding
// it to another area would be refused as in the test above.
test('a closed project lets go of its devices', async () => {
  const { callAs, iot, store, area, device } = start()
  const closing = { prjInfoId: area.common_Id, prjStatus: '9' }
  expect((await callAs(manager, 'POST api/Project/PrjStatusUpdate', closing)).code).toBe(200)
  const other = store.iotAreas.find({ areaName: '槽体固化区' })!
  const body = { areaId: other.id, deviceId: device('CAM-0032').id, deviceUseType: 4 }
  expect((await iot('iOT_AddAreaDevice', body)).code).toBe(200)
})

test('a switch follows commands, and each one is in its log', async () => {
  const { iot, callAs, area, bindingOf, device } = start()
  const { id, deviceId } = bindingOf('AS-0205')
  const stateAfter = async (switchStatus: number) => {
    await iot('iOT_CommandSwitch', { id, switchStatus })
    const { result } = await iot<PageResult<IotDevice>>('iOT_GetAreaDeviceList', {
      areaId: area.id,
      pageIndex: 1,
    })
    const found = result.items.find((item) => item.id === id)!
    return [found.isSwitchNotify, found.autoControlStatus]
  }
  // The three commands build on each other: the last one sets automatic control and leaves the
  // switch as it stood, so the '1' comes from the command before it.
  expect(await stateAfter(0)).toEqual(['0', '0'])
  expect(await stateAfter(1)).toEqual(['1', '0'])
  expect(await stateAfter(2)).toEqual(['1', '1'])
  const { data } = await callAs<PageResult<IotSwitchRecord>>(
    manager,
    'POST api/qel_IOT/iOT_HumTemDeviceDataByDeviceId',
    { deviceId },
  )
  // The log comes newest first. The seed has already written five entries for this switch, hence
  // the slice.
  expect(data.items.slice(0, 3).map(({ message }) => message)).toEqual([
    '陈志远 自动分合闸',
    '陈志远 手动合闸',
    '陈志远 手动分闸',
  ])

  // Two separate reasons for refusal: the first switch is offline, and the second is online but
  // gets a number that stands for no command.
  device('AS-0205').isOnline = false
  for (const body of [
    { id, switchStatus: 0 },
    { id: bindingOf('AS-0206').id, switchStatus: 7 },
  ])
    expect((await iot('iOT_CommandSwitch', body)).code).toBe(400)
})

test('equipment is rented by one at a time, and given back by who has it', async () => {
  const { rent, store } = start()
  // This one is seeded with state 1 and without rentals, so the test starts with free equipment.
  const { id } = store.rentableEquipment.find({ equipmentCode: 'PSJ-0107' })!
  const begin = (phone: string, prjid = '') => rent('addEquipmentRent', { equipmentId: id, prjid }, phone)
  // The stranger is refused for the project; the worker's same request is then accepted. The
  // second request by the worker fails because the equipment is taken, even by the same person.
  expect((await begin(stranger, '9')).code).toBe(400)
  expect((await begin(worker, '9')).code).toBe(200)
  expect((await begin(worker, '9')).code).toBe(400)
  expect((await rent('endEquipmentRent', { id }, stranger)).code).toBe(400)

  const listed = async (rentType: number) => {
    const { data } = await rent<PageResult<EquipmentRentEntry>>('equipmentRentList', { rentType }, worker)
    return data.items.map(({ equipmentId }) => equipmentId)
  }
  expect(await listed(1)).toContain(id)
  // No phone is given, so this is the manager: someone other than the renter can end this rental,
  // though the stranger could not.
  expect((await rent('endEquipmentRent', { id })).code).toBe(200)
  expect(await listed(1)).not.toContain(id)
  // Type 1 lists running rentals and type 2 ended ones. The worker has older ended ones from the
  // seed, so first place also proves the order.
  expect((await listed(2))[0]).toBe(id)
  expect(store.rentableEquipment.get(id).equipmentStatus).toBe(1)
  expect((await rent('endEquipmentRent', { id })).code).toBe(400)
})
