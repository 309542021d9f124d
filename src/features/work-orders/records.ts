import type { PageResult } from '@/core/records'

/**
 * The state of an order, a code of dictionary "A004": 0 refused, 1 not accepted yet, 2 accepted, 3 executing,
 * 4 completed, 5 closed, 6 stopped.
 */
export type WorkStatus = '0' | '1' | '2' | '3' | '4' | '5' | '6'

/** 0 never clocked, 1 signed in, 2 signed out. */
export type ClockStatus = 0 | 1 | 2

/** A task as it was given to one of its executors. */
export interface WorkOrder {
  workId: string
  workOrderCode: string
  planId: string
  prjInfoId: string
  prjName: string
  /** The name of the task. */
  workContent: string
  /** The executor. */
  workOrderBy: string
  workOrderByName: string
  userAccount: string
  workStatus: WorkStatus
  /** Why it was refused or closed. */
  returnReason?: string
  clockStatus: ClockStatus
  /** Hours worked. */
  clockTime: number
  planStartTime?: string
  planEndTime?: string
}

/** An order as its executor gets it. */
export interface WorkOrderDetail extends WorkOrder {
  prjCode: string
  buyerBillno?: string
  serviceOwner: string
  serviceCompany: string
  /** Who gave the order out. */
  createOrderByName?: string
  createOrderByPhone: string
  /** The executor's pay: 0 not set, 1 to be agreed to, 2 agreed to. */
  personConfigStatus: 0 | 1 | 2
  agreementName?: string
  agreementAddress?: string
  /** Parts to process and measurement items of the task: all, and those that are done. */
  bomCount: number
  bomCompleteCount: number
  askCount: number
  askCompleteCount: number
}

/** Where somebody clocked: 0 in a place of the project, 1 outside, 2 the project has none. */
export type ClockScope = 0 | 1 | 2

/** Somebody clocked in or out. */
export interface ClockRecord {
  clocingtime: string
  /** 1 in, 2 out. */
  status: 1 | 2
  isScope: ClockScope
  /** The address. */
  rangeName?: string
  /** The hours that end with it. */
  clockTime: number
}

/** From a sign-in to its sign-out, which may be still to come. */
export interface ClockWorkRecord {
  planName: string
  /** Hours. */
  clockTime: number
  startTime: string
  inRangeName?: string
  inIsScope: ClockScope
  endTime?: string
  outRangeName?: string
  outIsScope?: ClockScope
}

/** The hours that somebody worked in a project. */
export type ClockStatistic = Pick<WorkOrder, 'workOrderBy' | 'workOrderByName' | 'userAccount' | 'clockTime'>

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
  workOrderList?: PrjWorkOrder[]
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

/** Somebody who has signed in at a project and not out yet. */
export interface PersonOnSite {
  userId: string
  userName: string
}
