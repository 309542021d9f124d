import type { PageResult } from '@/core/records'

/** One of the user's orders. */
export interface PrjWorkOrder {
  /** At an epoxy project, the id of the user's assignment to a dispatch order. */
  workOrderId: string
  planCode: string
  planName: string
  /** A code of dictionary "HY006". */
  workOrderStates: string
  /** 0 never clocked, 1 signed in, 2 signed out. */
  clockInStatus: 0 | 1 | 2
}

/** A project with the user's orders in it. */
export interface WorkOrderProject {
  /** 1 ordinary, 2 epoxy chocking. */
  type: 1 | 2
  prjInfoId: string
  /** A code of dictionary "A002". */
  prjInfoType: string
  prjCode: string
  prjName: string
  /** The customer's order number and company. */
  buyerBillno: string
  serviceBuyer: string
  workOrderList: PrjWorkOrder[]
}

export interface WorkOrderCounts {
  wholeCount: number
  pendingCount: number
  incompleteCount: number
  completeCount: number
}

export interface WorkOrderOverview extends WorkOrderCounts {
  workOrderList: PageResult<WorkOrderProject>
}

export interface WorkOrderQuery {
  searchValue: string
  pageNo: number
  pageSize: number
  /** 1 oldest project first, 2 newest first. */
  prjSort: number
  /** 1 waiting to be accepted, 2 unfinished, 3 finished; none for all. */
  workType: number | null
  /** Codes of dictionary "A002"; an empty list is all. */
  prjType: number[]
  /** The days between which the orders were given out. */
  workStartTime: string | null
  workEndTime: string | null
}
