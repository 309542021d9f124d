/** A person of a customer company, as the contact form writes it. */
export interface CrmCustomer {
  id: string
  customerName: string
  /** 1 male, 2 female, 0 not known. */
  sex: number
  /** A text, as a landline has "0" and "-" in it; empty when there is no number. */
  mobilePhone: string
  /** The company's id in the company registry. */
  crmCorpId: string
  crmCorpName: string
  industryType: string
  department: string
  position: string
  address: string
  email: string
}

/** A contact or a colleague in a list. */
export interface CrmCustomerEntry extends Pick<
  CrmCustomer,
  'id' | 'customerName' | 'mobilePhone' | 'crmCorpId' | 'crmCorpName'
> {
  /** Address of the avatar; empty without one. */
  head: string
  /** The person's own account; empty without one. */
  userId: string
  companyUserId: string
  isRegister: 0 | 1
  isZinnetRegister: 0 | 1
  isCorvelRegister: 0 | 1
  /** 1 while the user is the contact's account manager. */
  isConnection: 0 | 1
}

export interface CrmCustomerDetail extends Omit<CrmCustomer, 'crmCorpId'> {
  crmCorpID: string
  head: string
  /** The user who docked the contact, its account manager; empty while nobody has. */
  contactBy: string
  contactByName: string
  connectionId: string
  /** The user's groups in which the contact is. */
  groupMsgs?: GroupMsg[]
  isZinnetRegister: 0 | 1
  isCorvelRegister: 0 | 1
  projectApprovalCount: number
  underConstructionCount: number
  deliveredCount: number
}

/** A contact whose account manager the user is. */
export interface CrmClient extends Pick<CrmCustomer, 'id' | 'customerName' | 'crmCorpName'> {
  head: string
  phone: string
  connectionId: string
}

export interface CrmCustomerGroup {
  id: string
  groupName: string
}

export interface GroupMsg {
  groupId: string
  groupName: string
}

export interface GroupSummary extends GroupMsg {
  count: number
  userNames: string[]
}

export interface GroupMember extends CrmCustomerEntry {
  /** The membership; colleagues have none. */
  crmCustomerGroupRecordId?: string
}

export interface GroupCandidate extends CrmCustomerEntry {
  /** 1 when the contact is in the group already. */
  isExist: 0 | 1
}

/** A company of the public company registry. */
export interface TianyanchaCompany {
  id: string
  companyName: string
}
