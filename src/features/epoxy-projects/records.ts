/** A project of epoxy chocking. */
export interface EpoxyPrjInfo {
  id: string
  prjCode: string
  prjName: string
  /** A code of dictionary "HY001". */
  prjStatus: string
  ownerCompany: string
  entrustCompany: string
  contractCode: string
  /** The company that does the work. */
  worksAreaCompany: string
  worksAreaId: string
  createTime: string
  planDeliverTime?: string
}

/** Who may see a project; there is none until the first change. */
export interface EpoxyPrjConfig {
  id: string
  prjId: string
  /** 1 when everybody may see it on the platform Vandrel. */
  isUnfold: 0 | 1
  /** 1 open to everybody in the company that does the work, 2 to the team alone. */
  prjOpenStatus: 1 | 2
  /** 1 once the contract is signed. */
  isAfterSale: 0 | 1
  /** 0 when the place is looked at as somebody clocks in. */
  isClockingRange: 0 | 1
}
