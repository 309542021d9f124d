import type { PageResult } from '@/core/records'
import type { EpoxyContactEntry } from '@/features/epoxy-projects/records'

/** A dispatch order: one kind of equipment to be chocked. */
export interface EpoxyPlan {
  id: string
  prjId: string
  prjCode: string
  planCode: string
  /** A code of dictionary "HY018". */
  equipment: string
  equipmentCount: number
  /** The name of the epoxy, and the id of that material. */
  brandCode: string
  materiaId: string
  /** How many sets of epoxy it is expected to take. */
  estimatedAnnual: number
  planStartTime: string
  planEndTime: string
  /** The shipyard, and the address there. */
  worksArea: string
  worksAreaSite: string
  relationName: string
  /** The people to talk to at the shipyard. */
  contactsCustomerList: EpoxyContactEntry[]
  /** A code of dictionary "HY002". */
  planStatus: string
  /** Why the work is paused. */
  remark: string
  createTime: string
}

/** A dispatch order as its pages load it. */
export interface EpoxyPlanDetail extends EpoxyPlan {
  /** A code of dictionary "HY003"; 1 is poured as a liquid. */
  constructionType: number
  /** "1" when the user may manage the order. */
  jurType?: '0' | '1'
}

/** One worker's assignment to a dispatch order. */
export interface EpoxyPlanPerson {
  id: string
  planId: string
  userId: string
  /** The worker's answer: 0 none yet, 1 accepted, 2 refused; 5 closed, as the worker has left the team. */
  status: string
  /** 0 never signed in, 1 signed in, 2 signed out. */
  clockInStatus: 0 | 1 | 2
  /** The main operator, who moves the order through its states. */
  isMain: boolean
  createTime: string
}

/** A worker in the list of an order. */
export interface EpoxyPlanPersonItem extends Pick<EpoxyPlanPerson, 'id' | 'userId' | 'isMain'> {
  /** A code of dictionary "HY006". */
  status: string
  name: string
  headImg: string
  phone: string
  corpName: string
}

/** An assignment as the worker sees it, with its order and its project. */
export interface EpoxyWorkOrder extends Pick<EpoxyPlanPerson, 'id' | 'planId' | 'isMain' | 'clockInStatus'> {
  prjId: string
  prjCode: string
  prjName: string
  /** A code of dictionary "HY001". */
  prjStatus: string
  planCode: string
  /** The state of the dispatch order, a code of dictionary "HY002". */
  planStatus: string
  /** Why the work is paused. */
  remark: string
  /** The state of the worker's part in it, a code of dictionary "HY006". */
  orderStatus: string
  equipment: string
  equipmentCount: number
  estimatedAnnual: number
  worksArea: string
  stateTime: string
  endTime: string
  constructionType: number
  /** The check before departure: 1 not begun, 2 partly done, 3 done. */
  beginExamineStatus: 1 | 2 | 3
  /** 1 once the data of the process, and of the hardness, are complete. */
  buildStatus: 0 | 1
  hardnessStatus: 0 | 1
  /** The report: 0 none, 1 made, 2 signed by the customer. */
  reportStatus: 0 | 1 | 2
  /** Devices are bound to the order. */
  isIOT: boolean
}

/** An assignment in the lists of its worker. */
export interface EpoxyWorkOrderItem extends Pick<
  EpoxyWorkOrder,
  | 'id'
  | 'orderStatus'
  | 'planStatus'
  | 'prjName'
  | 'equipment'
  | 'planCode'
  | 'worksArea'
  | 'stateTime'
  | 'endTime'
> {
  /** 1 when the order is late. */
  postpone: 0 | 1
  /** Who set the project up, and who gave out the order. */
  createByName: string
  createName: string
}

export interface EpoxyWorkOrderQuery {
  page: number
  pageSize: number
  searchValue: string
  /** 0 not answered, 1 not begun, 3 under way, 2 finished. */
  planPersonStatus: 0 | 1 | 2 | 3
  /** Codes of dictionary "HY006"; none for all. */
  planStatus: number[]
  constructionType: number | null
  /** The years in which orders were given out, and in which they passed the inspection. */
  projectStateTime: string
  projectEndTime: string
  deliveryStateTime: string
  deliveryEndTime: string
}

export interface EpoxyWorkOrderOverview {
  /** How many orders are not answered, not begun, and under way. */
  buildCount: number
  underConCount: number
  achieveCount: number
  sugarPagedList: PageResult<EpoxyWorkOrderItem>
}

/** A sign-in or a sign-out. */
export interface EpoxyClockLog {
  /** 1 in, 2 out. */
  operateType: 1 | 2
  /** The state of the dispatch order at that time, a code of dictionary "HY002". */
  planStatus: string
  operateTime: string
  /** The address of the place. */
  gps: string
}

/** The clock records of one assignment. */
export interface EpoxyPersonLog extends Pick<EpoxyPlan, 'planCode' | 'equipment'> {
  userName: string
  userCode: string
  manHourSum: number
  personLogOut?: Pick<PageResult<EpoxyClockLog>, 'items'>
  hasNextPages: boolean
}

/** The clock records of one worker in a whole project. */
export interface EpoxyProjectLog {
  name: string
  userCode: string
  manHourSum: number
  logInfoPlanLists?: { items: EpoxyPlanLog[] }
  hasNextPages: boolean
}

export interface EpoxyPlanLog extends Pick<EpoxyPlan, 'planCode' | 'equipment'> {
  logLIst: EpoxyClockLog[]
}

/** The hours that a worker has clocked in a project. */
export interface EpoxyPersonHours {
  workOrderBy: string
  userId: string
  userCode: string
  username: string
  manHourSum: number
}
