import type { WorkFlowProject } from '@/core/records'

/** A smart factory in a filter, where its id is the value. */
export interface FactoryOption {
  name: string
  value: string
}

export interface FactoryInfo {
  id: string
  factoryName: string
  address: string
  /** 1 open, 2 busy, 3 under maintenance for a period, 4 closed. */
  factoryStatus: 1 | 2 | 3 | 4
  factoryStatusName: string
  upKeepStartTime?: string
  upKeepEndTime?: string
}

/** A project for which people, goods or an area of a factory are booked. */
export interface ChosenProject extends WorkFlowProject {
  prjType?: string
}

/** An entry reservation: 0 of people, 1 of goods. */
export type ReservationType = 0 | 1

/** What is sent for a new entry reservation. */
export interface ReservationInput {
  reservationType: ReservationType
  factoryId: string
  applyStartTime: string
  applyReason: string
  applyBy: string
  applyByCorp: string
  /** Who is visited. */
  intervieweeId?: string
  intervieweePhone: string
  /** The project that it belongs to: people send it by the first name, goods by the second. */
  projectId?: string
  prjInfoId?: string
  prjType?: string | number
  /** How many people come. */
  applyNumber?: string
  /** 1 when people come by car. */
  isDrive?: 0 | 1
  addCarDetailInputs?: ReservationCar[]
}

export interface ReservationCar {
  carNumber: string
  /** A code of dictionary "emission_standard". */
  emissionType: string
  carDriverId: string
  carDriverName: string
  carDriverPhone: string
  addCarPeopleInputs: Companion[]
}

/** Somebody who comes along in a vehicle. */
export interface Companion {
  userId: string
  userName: string
  mobilePhone: string
}

/** An entry reservation in a list. */
export interface FactoryReservation {
  reservationId: string
  applyReason: string
  applyBy: string
  applyStartTime: string
  /** Of its first vehicle, if it has one. */
  carDriverName?: string
  carNumber?: string
  /** When the gate let it in and out. */
  entryTime?: string
  deliveryTime?: string
}

/** An entry reservation as the gate wants to see it. */
export interface ReservationPass extends Pick<
  FactoryReservation,
  'applyReason' | 'applyStartTime' | 'entryTime' | 'deliveryTime'
> {
  /** Address of its QR picture. */
  qrCode: string
  intervieweeName?: string
  /** Of the factory. */
  address: string
  prjName?: string
  prjCode?: string
  /** With the names of the driver and of those who come along. */
  carDetailOutputs?: { id: string; carNumber: string; userName: string; customerName?: string }[]
  reservationDetails?: { id: string; name: string }[]
}

export interface FactoryArea {
  id: string
  areaName: string
  /** 1 free, 2 in use, 3 under maintenance for a period, 4 withdrawn. */
  areaStatus: 1 | 2 | 3 | 4
  /** 1 for work, 2 for equipment, 3 for storage, 4 for offices, 5 for parking. */
  areaType: 1 | 2 | 3 | 4 | 5
  /** In metres. */
  length: number
  wide: number
  height: number
  upKeepStartTime?: string
  upKeepEndTime?: string
}

/** An application to rent an area of a factory. */
export interface AreaRentInput {
  /** Given by the server beforehand, so that photos can be uploaded for it. */
  id: string
  factoryId: string
  areaId: string
  prjId: string
  /** Who is going to use the area. */
  applyBy: string
  applyByName: string
  applyByPhone: string
  /** The first and the last day. */
  applyStartTime: string
  applyEndTime: string
  /** Hours of each day, such as "08:00-10:00", joined by ",". */
  applyHourPeriod: string
  applyTotalHour: 0
  userCount: string
  memo: string
}

/** An area rent in a list. */
export interface AreaRentItem {
  id: string
  equipmentImg?: string
  areaName?: string
  factoryName: string
  factoryAddress: string
  /** 1 applied for, 2 arranged, 3 in use, 4 done; else nobody arranged it in time. */
  status: number
  prjName: string
  prjCode: string
  applyStartTime: string
  applyEndTime: string
}

export interface RentPhoto {
  id: string
  filePath: string
}

export interface AreaRent
  extends
    AreaRentItem,
    Pick<AreaRentInput, 'factoryId' | 'applyByName' | 'applyByPhone' | 'applyHourPeriod' | 'userCount'> {
  createTime: string
  memo?: string
  equipmentImgs?: RentPhoto[]
  arrangeOutput?: RentArrangement[]
}

/** What the factory arranged for a rent. */
export interface RentArrangement {
  arrangeFactoryName: string
  arrangeFactoryAddress: string
  arrangeAreaName: string
  arrangeApplyStartTime: string
  arrangeApplyEndTime: string
  /** Joined by ";". */
  arrangeApplyHourPeriod: string
  /** Who receives the users in the workshop. */
  arrangeDocking: string
  arrangeDockingPhone: string
}

/** How the areas of a factory are booked on a day. */
export interface RentPlanView {
  factoryName: string
  factoryAddress: string
  areaNameOutPutList?: { areaName: string; booked: BookedPeriod[] }[]
  areaInfos?: FactoryArea[]
}

export interface BookedPeriod {
  /** Such as "08:00-10:00". */
  timePeriod: string
  /** 0 free, 1 booked by the user, else by somebody else. */
  states: number
}
