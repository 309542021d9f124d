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

/** A dispatch order: one kind of equipment to be chocked. */
export interface EpoxyPlan {
  id: string
  prjId: string
  planCode: string
  /** A code of dictionary "HY018". */
  equipment: string
  equipmentCount: number
  /** A code of dictionary "HY002". */
  planStatus: string
}

/** One worker's assignment to a dispatch order. */
export interface EpoxyPlanPerson {
  id: string
  planId: string
  userId: string
  /** The worker's answer, a code of dictionary "HY006". */
  status: string
  /** 0 never signed in, 1 signed in, 2 signed out. */
  clockInStatus: 0 | 1 | 2
  /** The main operator, who moves the order through its states. */
  isMain: boolean
  createTime: string
}
