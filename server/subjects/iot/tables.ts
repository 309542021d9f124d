import type {
  EquipmentRent,
  IotAreaSettings,
  IotDevice,
  IotDeviceType,
  IotReading,
  IotSwitchRecord,
} from '@/features/iot/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

/** Rents are counted in minutes. */
export const minuteNow = () => timeText().slice(0, 16)

/** Goes out as null. 0 is a filled value. */
const unfilled = NaN

export const tables = () => ({
  iotAreas: new RecordTable<IotAreaRow>('id', () => ({
    areaName: '',
    areaRemark: '',
    common_Type: 1,
    common_Id: '',
    common_String: '',
    isCheckAirSwitch: false,
    calefactionOpenStartValue: unfilled,
    calefactionOpenEndValue: unfilled,
    refrigerationOpenStartValue: unfilled,
    refrigerationOpenEndValue: unfilled,
    arefactionOpenStartValue: unfilled,
    arefactionOpenEndValue: unfilled,
    isCheckTem: false,
    temMin: unfilled,
    temMax: unfilled,
    isCheckHum: false,
    humMin: unfilled,
    humMax: unfilled,
  })),
  iotDevices: new Table<IotDeviceRow>(),
  iotBindings: new Table<IotBinding>(),
  iotReadings: new Table<OfDevice<IotReading & { id: string }>>(),
  iotSwitchLog: new Table<OfDevice<IotSwitchRecord>>(),
  rentableEquipment: new RecordTable<RentableEquipment>('id', () => ({
    equipmentName: '',
    equipmentStatus: 1,
    equipmentImgs: '',
    equipmentCode: '',
    model: '',
    equipmentType: '',
    areaName: '',
    factoryId: '',
    qualification: '',
    safetyInstructions: '',
    requirements: '',
    eqDetails: '',
  })),
  equipmentRents: new RecordTable<EquipmentRentRow>('id', () => ({
    equipmentId: '',
    userId: '',
    prjId: '',
    planId: '',
    startTime: minuteNow(),
    endTime: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

type IotAreaRow = Required<IotAreaSettings> & { id: string }

export interface IotDeviceRow {
  id: string
  /** The company that has it. */
  corpId: string
  deviceName: string
  deviceNo: string
  deviceType: IotDeviceType
  isOnline: boolean
  /** Of air switches, as pages know them. */
  autoControlStatus?: string
  isSwitchNotify?: string
  /** Of cameras. */
  videoUrl?: string
}

/** A device in an area: it may have one in several, but only one that is not undone. */
export type IotBinding = Pick<IotDevice, 'id' | 'deviceId' | 'status' | 'deviceUseType'> & { areaId: string }

type OfDevice<Row> = Row & { deviceId: string }

interface RentableEquipment extends Required<Omit<EquipmentRent, 'factoryName' | 'factoryAddress'>> {
  id: string
  factoryId: string
}

interface EquipmentRentRow {
  id: string
  equipmentId: string
  userId: string
  /** The project and the plan for which it is rented, of either kind; empty without one. */
  prjId: string
  planId: string
  startTime: string
  /** Empty as long as it is in use. */
  endTime: string
}
