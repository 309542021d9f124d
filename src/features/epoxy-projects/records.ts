/** A project of epoxy chocking. */
export interface EpoxyPrjInfo {
  id: string
  prjCode: string
  prjName: string
  /** Always 1: epoxy on ships. */
  prjType: number
  /** A code of dictionary "HY003"; 1 is poured as a liquid. */
  constructionType: number
  /** A code of dictionary "HY001". */
  prjStatus: string
  contractCode: string
  contractId: string
  /** When it was signed. */
  contractTime: string
  /** The name of the epoxy, and the id of that material; a contract gives the name alone. */
  brandCode: string
  materiaId: string
  ownerCompany: string
  ownerId: string
  /** The company that commissions the work. */
  entrustCompany: string
  entruetId: string
  /** The company that does the work. */
  worksAreaCompany: string
  worksAreaId: string
  /** The shipyard, and the address there. */
  worksArea: string
  worksSite: string
  /** In days. */
  guaranteePeriod: number
  planDeliverTime?: string
  remark: string
  createTime: string
  actBeginTime?: string
  actFinishTime?: string
  actDeliverTime?: string
  /** Why the project is paused or was terminated. */
  suspendRemark?: string
  coverImg?: string
}

/** The parties whose people a project names: 1 the owner, 2 the company that commissions the work, 3 the shipyard. */
export type EpoxyParty = 1 | 2 | 3

/** A person to talk to at one of the parties, or for a dispatch order. */
export interface EpoxyContactEntry {
  /** The entry of the address book that the person was taken from. */
  customerId: string
  customerName: string
  mobilePhone: string
  /** The person's own account; empty without one. */
  userId: string
  crmCorpName: string
  head?: string
}

/** A project as its page shows it. */
export interface EpoxyPrjDetail extends EpoxyPrjInfo {
  managerName: string
  /** The manager's user id. */
  projectManager: string
  /** The people who do the work. */
  prjManager?: { imgId: string; headImg?: string; userName: string }[]
  /** 1 when the user may hand the project to another manager. */
  isMakeOver: 0 | 1
  ownerLists?: EpoxyContactEntry[]
  entruLists?: EpoxyContactEntry[]
  worksLists?: EpoxyContactEntry[]
}

/** A project as its form loads it. */
export interface EpoxyPrjStored extends EpoxyPrjInfo {
  newOwnerLists?: EpoxyContactEntry[]
  newEntruLists?: EpoxyContactEntry[]
  newWorksLists?: EpoxyContactEntry[]
}

export interface EpoxyPrjListItem extends EpoxyPrjInfo {
  createByName: string
  /** What the user is to the project. */
  prjAdmin: string[]
  /** Days until the planned delivery; below 0 it is overdue. */
  residueDay: number
}

/** What the lists of projects ask for. */
export interface EpoxyPrjQuery {
  searchValue: string
  /** A code of dictionary "HY001", or 99 for all. */
  prjStatus: number
  /** 1 only terminated projects, 0 only others. */
  termination?: 0 | 1
  constructionType: number | null
  /** The first and the last year in which a project was set up. */
  stateTime: string
  endTime: string
  /** 1 managed by the user, 2 open to the company, 3 taken part in, 999 all. */
  prjOwnership: number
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

/** A contract with a customer, from which a project takes what was agreed. */
export interface EpoxyContract {
  id: string
  contractNo: string
  signingTime: string
  companyBuyer?: string
  ownerId?: string
  shipyardName: string
  /** The epoxy. */
  materialName: string
}
