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
