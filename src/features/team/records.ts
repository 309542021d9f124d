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

/** The people who have one role in a team, and what they share. */
export interface TeamGroup {
  identity: number
  identityName: string
  /** 0 nobody has confirmed yet what there is to share, 1 confirmed. */
  status: 0 | 1
  /** How people of this role are paid; workers each have a way of their own. */
  calcType: PayTerms['calcType']
  /** What there is to share: per cent of the profit, or yuan for the supervisors. */
  commonDecimal: number
  /** What is left of that. */
  residue: number
  perSonList: TeamMember[]
}

/** Somebody in a group, with their pay for that role. */
export interface TeamMember extends PayTerms {
  /** The role in the team. */
  teamId: string
  userId: string
  userName: string
  /** The user's Quorrin number. */
  account: string
  phone: string
  corpName?: string
  /** 0 recruited, 1 assigned. */
  source: 0 | 1
  /** 0 no pay set, 1 the member has to agree to it, 2 agreed. */
  shareStatus: 0 | 1 | 2
  /** These two go back with each change of the pay. 3: shares the profit by hours. */
  personConfigId: string
  type: number
  /** Not 0: the pay was changed, and the member doesn't know yet. */
  opType: number
}
