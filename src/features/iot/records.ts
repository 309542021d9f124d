/** Where the air switches of an area switch by themselves: on below the start value, off above the end value. */
export interface SwitchThresholds {
  calefactionOpenStartValue?: number
  calefactionOpenEndValue?: number
  refrigerationOpenStartValue?: number
  refrigerationOpenEndValue?: number
  arefactionOpenStartValue?: number
  arefactionOpenEndValue?: number
}

/** What the user sets of an area. A missing number was never filled in. */
export interface IotAreaSettings extends SwitchThresholds {
  areaName: string
  areaRemark?: string
  /** Whose it is: 1 an ordinary project's, 2 a dispatch order's of an epoxy project. */
  common_Type: 1 | 2
  common_Id: string
  /** The code of the epoxy project. */
  common_String?: string
  isCheckAirSwitch: boolean
  isCheckTem: boolean
  temMin?: number
  temMax?: number
  isCheckHum: boolean
  humMin?: number
  humMax?: number
}

/** A place that devices watch. */
export interface IotArea extends IotAreaSettings {
  id: string
  /** What is measured there now, in ℃ and %. */
  temValue?: number
  humValue?: number
  humitureCount: number
  cameraCount: number
  airSwitchCount: number
}

/** "1" a thermo-hygrometer, "2" an air switch, "3" a camera. */
export type IotDeviceType = '1' | '2' | '3'

/** A device as it is bound to an area. */
export interface IotDevice extends SwitchThresholds {
  /** Names the binding; readings and commands go by it. */
  id: string
  /** Names the device itself; the log of a switch goes by it. */
  deviceId: string
  deviceName: string
  deviceNo: string
  deviceType: IotDeviceType
  /** Whether a thermo-hygrometer is online; of the other kinds `onlineStatus` says so. */
  deviceStatus?: number
  onlineStatus?: number
  /** 1 bound, 0 unbound. */
  status: 0 | 1
  /** What an air switch powers, a code of dictionary "switchAir"; 4 for other devices. */
  deviceUseType: number
  /** "0" switched by hand only. */
  autoControlStatus?: string
  /** "0" open, "1" closed, else about to close. */
  isSwitchNotify?: string
  /** The page that shows what a camera sees. */
  videoUrl?: string
}

/** A device that can be added to an area. */
export interface IotDeviceStock {
  id: string
  deviceName: string
  deviceNo: string
  deviceType: IotDeviceType
  deviceStatus?: number
  /** 1 while it is in use in an area. */
  isBindArea: 0 | 1
  /** The project in which it is in use. */
  prjManager?: string
  prjCode?: string
}

/** What a thermo-hygrometer has measured, in ℃ and %. */
export interface IotReading {
  temValue: number
  humValue: number
  recordTime: string
}

export interface IotSwitchRecord {
  id: string
  message: string
  recordTime: string
}

/** By hand: 0 open, 1 close; 2 hands the switch back to its thresholds. */
export type SwitchCommand = 0 | 1 | 2

/** Equipment of a factory that can be rented. */
export interface EquipmentRent {
  equipmentName: string
  /** 1 free, 2 in use, 3 in maintenance, 4 taken off the list. */
  equipmentStatus: number
  equipmentImgs?: string
  equipmentCode: string
  model?: string
  /** A code of dictionary "equipment_market". */
  equipmentType: string
  /** The part of the factory where it stands. */
  areaName?: string
  factoryName?: string
  factoryAddress?: string
  qualification?: string
  /** Addresses of documents. */
  safetyInstructions?: string
  requirements?: string
  eqDetails?: string
}

/** One use of a piece of equipment. */
export interface EquipmentUse {
  id: string
  userName: string
  /** 1 while it lasts. */
  equipmentRentStates: number
  startTime: string
  endTime?: string
}

/** A use with what the list of the user's own ones shows of it. */
export interface EquipmentRentEntry extends Omit<EquipmentUse, 'userName'> {
  equipmentId: string
  equipmentName: string
  equipmentCode: string
  equipmentImgs?: string
  factoryName?: string
  prjName?: string
  prjCode?: string
}
