import type {
  AreaRentInput,
  FactoryArea,
  FactoryInfo,
  ReservationCar,
  ReservationType,
} from '@/features/factory/records'
import { Table } from '../../core/table'

export const tables = () => ({
  factories: new Table<Factory>(),
  factoryAreas: new Table<Area>(),
  factoryReservations: new Table<Reservation>(),
  areaRents: new Table<Rent>(),
  rentPhotos: new Table<RentPhoto>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface Factory extends Omit<FactoryInfo, 'factoryStatusName'> {
  /** The hours for which its areas can be rented, such as "08:00-10:00". */
  periods: string[]
  /** What its visitors should know. */
  notice: string
}

export interface Area extends FactoryArea {
  factoryId: string
}

export interface Reservation {
  id: string
  reservationType: ReservationType
  factoryId: string
  applyReason: string
  applyStartTime: string
  applyBy: string
  applyByCorp: string
  intervieweeName: string
  intervieweePhone: string
  prjInfoId: string
  cars: ReservationCar[]
  qrCode: string
  createBy: string
  entryTime?: string
  deliveryTime?: string
}

export interface Rent extends Omit<AreaRentInput, 'applyTotalHour'> {
  /** The user who applied. */
  createBy: string
  createTime: string
  arrangements: Arrangement[]
}

export interface Arrangement {
  areaId: string
  /** The first and the last day. */
  start: string
  end: string
  periods: string[]
  docking: string
  dockingPhone: string
}

/** A photo may arrive before the rent for which it is. */
export interface RentPhoto {
  id: string
  businessId: string
  filePath: string
  createBy: string
}
