/** A code of dictionary "A007": 1 manages the project, 2 the work, 3 works, 4 supervises. */
export type Identity = '1' | '2' | '3' | '4'

/** Who set a project up has one role more, which lets them change the team and hand the project over. */
export type UserPrjRole = Identity | '999'

/** Somebody in the team of an ordinary or an epoxy project. */
export interface PrjManager {
  /** The membership, whatever roles it has. */
  managerId: string
  prjInfoId: string
  userId: string
  userName: string
  /** The user's Quorrin number. */
  account: string
  phone: string
  /** Address of the avatar. */
  headPath?: string
  corpName?: string
  /** The roles and their names, each joined by "|". */
  identityId: string
  identityName: string
  /** 0 recruited, 1 assigned; with its text. */
  sourceCode: 0 | 1
  source: string
  /** How they are paid, as `calcType` has it; of several roles that of the worker counts. */
  calcMoneyType?: number
}

/** What somebody is paid by in each role: shares in per cent, prices in yuan. */
export interface PersonRates {
  prjManageRate?: number
  constructionManageRate?: number
  prjSupervisorRate?: number
  /** The rest is a worker's. */
  calcMoneyType?: PayTerms['calcType']
  clockUnitPrice?: number
  clockCost?: number
  fixedPrice?: number
  hourPrice?: number
}

/** Somebody of the user's company. */
export interface CorpStaff {
  id: string
  userId: string
  userName: string
  phone: string
  /** Address of the avatar. */
  head?: string
  corpName?: string
  /** 0: in the team already. */
  status: 0 | 1
}

/** The same in the pictures of a team. */
export interface PrjManagerWorker {
  imgId: string
  headPath?: string
  userName: string
}

/** How somebody is paid in a project. */
export interface PayTerms {
  /** 0 not set, 1 by profit, 2 a fixed price, 3 the higher of both, 4 by the hour, 5 the higher of that and the profit. */
  calcType: 0 | 1 | 2 | 3 | 4 | 5
  /** Per cent of the profit. */
  shareRadio?: number
  /** In yuan; the last three for an hour of work, its price and cost as the profit is shared. */
  fixedPrice?: number
  hourPrice?: number
  clockUnitPrice?: number
  clockCost?: number
}

/** How one person is paid in a project: an entry for each role with pay. */
export interface PersonPayData {
  userHead?: string
  userName: string
  account: string
  prjName: string
  /** The document that everybody agrees to. */
  agreementName: string
  agreementAddress?: string
  perSonConfigData?: PersonPayEntry[]
  perSonConfigLog?: PersonPayChange[]
}

export interface PersonPayEntry extends PayTerms {
  identity: number
  /** The role, and how it is paid; for workers in lines that are joined by "|". */
  title: string
  content?: string
}

export interface PersonPayChange {
  createTime: string
  remark: string
}
