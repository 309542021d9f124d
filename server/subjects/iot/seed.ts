/*
 * Fills the store with sample areas, devices, readings and switch logs, and then with rentable
 * equipment. Each area is attached to a project found by name, and its devices are added and bound
 * to it; stock devices are added without a binding. Adding a device also writes its history, which
 * hangs on the id the store has just given it. Projects and people must therefore be there first.
 */
import type { IotAreaSettings } from '@/features/iot/records'
import { daysFromNow, timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import { cameraAddress } from './cameras'
import { seedEquipment } from './equipmentSeed'
import type { IotDeviceRow } from './tables'

/**
 * The fields picked from the row are stored as they are; the others steer what addDevice derives
 * or writes besides.
 */
type SeededDevice = Pick<IotDeviceRow, 'deviceName' | 'deviceNo' | 'deviceType'> & {
  /** What is measured there at noon. */
  climate?: [tem: number, hum: number]
  /** What a camera sees: the name of a picture. */
  view?: string
  /**
   * Can only be true or left out, so a device without it is online.
   */
  isOffline?: true
  /** What an air switch powers, and how it stands. */
  use?: number
  state?: Pick<IotDeviceRow, 'autoControlStatus' | 'isSwitchNotify'>
}

/**
 * The switch is under automatic control, and the argument tells whether it is on ('1') or off
 * ('0').
 */
const automatic = (isSwitchNotify: string) => ({ autoControlStatus: '1', isSwitchNotify })

const areas: (Partial<IotAreaSettings> & { areaName: string; project: string; devices: SeededDevice[] })[] = [
  {
    project: '普陀东礁船厂3号坞排水泵大修',
    areaName: '电机干燥间',
    areaRemark: '绕组烘干后存放',
    isCheckAirSwitch: true,
    calefactionOpenStartValue: 18,
    calefactionOpenEndValue: 26,
    refrigerationOpenStartValue: 24,
    refrigerationOpenEndValue: 30,
    arefactionOpenStartValue: 45,
    arefactionOpenEndValue: 60,
    isCheckTem: true,
    temMin: 15,
    temMax: 35,
    isCheckHum: true,
    humMin: 30,
    humMax: 65,
    devices: [
      { deviceName: '门口温湿度计', deviceNo: 'TH-0117', deviceType: '1', climate: [23.6, 48] },
      { deviceName: '货架温湿度计', deviceNo: 'TH-0118', deviceType: '1', climate: [22.1, 53] },
      { deviceName: '干燥间摄像头', deviceNo: 'CAM-0032', deviceType: '3', view: 'motor' },
      { deviceName: '除湿机空开', deviceNo: 'AS-0205', deviceType: '2', use: 3, state: automatic('1') },
      { deviceName: '热风机空开', deviceNo: 'AS-0206', deviceType: '2', use: 2, state: automatic('0') },
    ],
  },
  {
    project: '普陀东礁船厂3号坞排水泵大修',
    areaName: '叶轮堆焊工位',
    isCheckTem: true,
    temMin: 5,
    temMax: 40,
    devices: [
      { deviceName: '堆焊工位温湿度计', deviceNo: 'TH-0121', deviceType: '1', climate: [14.8, 66] },
      { deviceName: '堆焊工位摄像头', deviceNo: 'CAM-0035', deviceType: '3', view: 'impeller' },
      { deviceName: '坞底摄像头', deviceNo: 'CAM-0036', deviceType: '3', isOffline: true },
    ],
  },
  {
    project: '锐驰机械电泳线槽体修补',
    areaName: '槽体固化区',
    devices: [
      { deviceName: '固化区温湿度计', deviceNo: 'TH-0126', deviceType: '1', climate: [27.3, 41] },
      { deviceName: '加热毯空开', deviceNo: 'AS-0211', deviceType: '2', use: 2, state: automatic('1') },
    ],
  },
]

const stock: SeededDevice[] = [
  { deviceName: '便携温湿度计', deviceNo: 'TH-0130', deviceType: '1', climate: [12.4, 71] },
  { deviceName: '便携温湿度计', deviceNo: 'TH-0131', deviceType: '1', climate: [12.9, 69] },
  { deviceName: '工业风扇空开', deviceNo: 'AS-0214', deviceType: '2', state: automatic('0') },
  { deviceName: '移动除湿机空开', deviceNo: 'AS-0215', deviceType: '2', state: automatic('0') },
  { deviceName: '备用空开', deviceNo: 'AS-0216', deviceType: '2', isOffline: true },
  { deviceName: '云台摄像头', deviceNo: 'CAM-0040', deviceType: '3', view: 'pump' },
]

export function seed(store: Store, people: People) {
  // What remains in settings goes into the area row as it is. Limits that an area leaves out stay
  // unfilled by the table's defaults, which is not the same as 0.
  for (const { project, devices, ...settings } of areas) {
    const { prjInfoId } = store.projects.find({ prjName: project })!
    const { id: areaId } = store.iotAreas.add({ ...settings, common_Id: prjInfoId })
    for (const device of devices) {
      const { id: deviceId } = addDevice(store, people, device)
      // Sensors and cameras have no use and get 4; the switches in areas carry their own, such as
      // 3 for AS-0205.
      store.iotBindings.add({ areaId, deviceId, status: 1, deviceUseType: device.use ?? 4 })
    }
  }
  for (const device of stock) addDevice(store, people, device)
  seedEquipment(store, people)
}

/**
 * Splits the description in three: known and state are copied into the row, isOffline and view are
 * converted, and climate and use decide which history is written.
 */
function addDevice(
  store: Store,
  { company, constructionManager }: People,
  { climate, view, isOffline, use, state, ...known }: SeededDevice,
) {
  const device = store.iotDevices.add({
    ...known,
    ...state,
    corpId: company.corpId,
    isOnline: !isOffline,
    videoUrl: view && cameraAddress(view),
  })
  if (climate) addReadings(store, device.id, climate)
  // Stock switches have no use and so start with an empty log. Entries are added oldest first,
  // because readers reverse the list to show the latest on top.
  if (use)
    for (const [recordTime, message] of [
      [daysFromNow(-6, '09:12:40'), `${constructionManager.name} 手动合闸`],
      [daysFromNow(-6, '17:35:08'), `${constructionManager.name} 自动分合闸`],
      [daysFromNow(-3, '02:20:15'), '低于设定值，自动合闸'],
      [daysFromNow(-3, '07:48:31'), '超过设定值，自动分闸'],
      [daysFromNow(-1, '23:05:52'), '低于设定值，自动合闸'],
    ] as const)
      store.iotSwitchLog.add({ deviceId: device.id, message, recordTime })
  return device
}

/** Three times a day: the mornings are colder and damper, and no day is like the other. */
function addReadings(store: Store, deviceId: string, [tem, hum]: [number, number]) {
  const now = timeText()
  // Thirty past days and today, so 93 readings at most. At noon it is 91: 90 from the past days
  // and this morning's one.
  for (let day = -30; day <= 0; day++)
    for (const [clock, warmer] of [
      ['08:00:00', -2.4],
      ['14:00:00', 1.2],
      ['20:00:00', -0.6],
    ] as const) {
      const recordTime = daysFromNow(day, clock)
      // Two waves of different length, together between -3 and 3. The id shifts the first, so two
      // sensors don't move alike; it must be numeric text, or each value becomes NaN. Humidity
      // moves against temperature: for 23.6 and 48, a morning before weather gives 23.6 - 2.4 =
      // 21.2 and 48 + 4.8 = 52.8.
      const weather = 2 * Math.sin(day / 2.3 + Number(deviceId)) + Math.sin(day * 1.7)
      const oneDecimal = (value: number) => Math.round(value * 10) / 10
      // Skips the hours of today that are still to come. The texts are compared as strings, which
      // works because they run from year down to second in one layout.
      if (recordTime <= now)
        store.iotReadings.add({
          deviceId,
          temValue: oneDecimal(tem + warmer + weather),
          humValue: oneDecimal(hum - 2 * warmer - 1.5 * weather),
          recordTime,
        })
    }
}
