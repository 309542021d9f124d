/** An ordinary project; epoxy chocking has records of its own. Times are empty until they come. */
export interface PrjInfo {
  prjInfoId: string
  prjCode: string
  prjName: string
  /** A code of dictionary "A002". */
  prjType: string
  /** A code of dictionary "A003". */
  prjStatus: string
  /** The customer's company. */
  serviceOwner: string
  /** The company that commissions the work, and the number of its order. */
  serviceBuyer: string
  buyerBillno: string
  /** The company that does the work. */
  service: string
  serviceId: string
  createTime: string
  actBeginTime: string
  actFinishTime: string
  actDeliverTime: string
  planDeliverTime: string
}

export interface PrjListItem extends PrjInfo {
  prjManagerName: string
}

/** What the project list asks for. Days come as "2026-03-05" or "2026-3-5"; an empty field asks for nothing. */
export interface PrjListQuery {
  searchValue: string
  pageNo: number
  pageSize: number
  /** 999 all, 1 managed by the user, 2 with the user in the team, 3 open to the user's company. */
  prjOwnership: number
  /** A code of dictionary "A1003"; "999" is all. */
  prjStatus: string
  /** Codes of the dictionaries "A002", "A1004", "A1005" and "A1006". */
  prjType: string[]
  invoiceStatus: string[]
  settlesStatus: string[]
  elseStatus: string[]
  searchBeginTime: string
  searchEndTime: string
  beginActBeginTime: string
  endActBeginTime: string
  beginActFinishTime: string
  endActFinishTime: string
  beginActDeliverTime: string
  endActDeliverTime: string
}
