import type { ClockScope, ClockStatus, WorkStatus } from '@/features/work-orders/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'

export const tables = () => ({
  workOrders: new RecordTable<WorkOrder>('id', () => ({
    workOrderCode: '',
    planId: '',
    userId: '',
    createBy: '',
    workStatus: '1',
    clockStatus: 0,
    returnReason: '',
    createTime: timeText(),
  })),
  clockPairs: new RecordTable<ClockPair>('id', () => ({
    prjInfoId: '',
    planId: '',
    workOrderId: '',
    userId: '',
    startTime: timeText(),
    inRangeName: '',
    inIsScope: 0,
    endTime: '',
    outRangeName: '',
    outIsScope: 0,
    clockTime: 0,
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** A task as it was given to one of its executors. */
export interface WorkOrder {
  id: string
  workOrderCode: string
  planId: string
  userId: string
  /** Who gave it out. */
  createBy: string
  workStatus: WorkStatus
  clockStatus: ClockStatus
  /** Why it was refused or closed. */
  returnReason: string
  createTime: string
}

/** A sign-in and its sign-out, which may be still to come. It names its project and user, as hours are summed by them. */
export interface ClockPair {
  id: string
  prjInfoId: string
  planId: string
  workOrderId: string
  userId: string
  startTime: string
  inRangeName: string
  inIsScope: ClockScope
  endTime: string
  outRangeName: string
  outIsScope: ClockScope
  /** Hours, once the user has signed out. */
  clockTime: number
}
