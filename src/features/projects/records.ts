/** An ordinary project; epoxy chocking has records of its own. What is optional comes with time, or never. */
export interface PrjInfo {
  prjInfoId: string
  prjCode: string
  prjName: string
  /** A code of dictionary "A002". */
  prjType: string
  /** A code of dictionary "A003". */
  prjStatus: string
  /** The status before the project was suspended or stopped, and why it was. */
  previousState?: string
  suspendRemark?: string
  /** The customer's company. */
  serviceOwner: string
  serviceOwneId: string
  listContacts: PrjContact[]
  /** The company that commissions the work, and the number of its order. */
  serviceBuyer?: string
  serviceBuyerId?: string
  buyerBillno?: string
  listConsignor: PrjContact[]
  /** The company that does the work. */
  service: string
  serviceId: string
  worksAreaSite?: string
  /** In yuan, with tax. */
  planMoney: number
  /** The guarantee, in days. */
  qaDays?: number
  /** The equipment to repair; the models stand in the equipment archive. */
  deviceName?: string
  listQelEqModel: EquipmentModel[]
  remark?: string
  /** Address of the picture that stands for the project. */
  prjCover?: string
  signedStatus: 0 | 1
  /** 0 all, 1 a part, 2 nothing has been invoiced or paid. */
  fullInvoiceStatus: 0 | 1 | 2
  fullReturnStatus: 0 | 1 | 2
  /** 0 once visits after the delivery are arranged. */
  isAfterSale: 0 | 1
  createTime: string
  planDeliverTime: string
  actBeginTime?: string
  actFinishTime?: string
  actDeliverTime?: string
  /** When the customer accepted the work. */
  receivingTime?: string
}

/** A project as its own page gets it. */
export interface PrjDetail extends PrjInfo {
  /** The text of `prjType`. */
  prjTypeName: string
  managerName?: string
  /** The user's roles in the project, joined by "|". */
  identityId?: string
  /** 1 when the user may hand the project over to another manager. */
  isMakeOver: 0 | 1
  /** The project has places to clock in at. */
  checkScope: boolean
  /** 0 no recruitment post yet, 1 recruiting, 2 stopped. */
  dispatchStatus: 0 | 1 | 2
  /** The papers of the customer's order. */
  listAccessory: PrjAccessory[]
  requirements?: PrjRequirement[]
}

export interface PrjListItem extends PrjInfo {
  prjManagerName?: string
}

/** Somebody of a customer's company, taken from the user's contacts. */
export interface PrjContact {
  managerId: string
  /** The contact's id, under both names. */
  id: string
  customerId: string
  name: string
  phone: string
}

export interface EquipmentModel {
  id: string
  modelName: string
}

/** Who may see a project; there is none until the first change. */
export interface PrjConfiguration {
  conId: string
  /** 1 when everybody may see it on the platform Vandrel, where `isHideIdentity` 1 hides who does the work. */
  isUnfold: 0 | 1
  isHideIdentity: 0 | 1
  /** 1 open to everybody in the company that does the work, 2 to the team alone. */
  prjOpen: 1 | 2
  /** 0 when the place is looked at as somebody clocks in. */
  isClockingRange: 0 | 1
}

export interface PrjRequirement {
  id: string
  reqContent: string
  /** 0 important, 1 normal. */
  isEmphasis: 0 | 1
}

/** A material of the catalogue that the project is going to need. */
export interface PrjMaterialPlan {
  /** The same id under both names. */
  id: string
  materialPlanId: string
  materialId: string
  materialName: string
  materialSpec?: string
  materialBrand?: string
  materialDesc?: string
  materialPrice?: string
  /** Address of its small picture. */
  coverUrl_T?: string
  count: number
}

/** Where the people of a project may clock in. */
export interface ClockingRange {
  id: string
  longitude: number
  latitude: number
  /** The address. */
  rangeName?: string
  /** In km. */
  range: number
}

export interface PrjAttachment {
  attId: string
  attName: string
  attachmentPath: string
  createTime: string
  /** 1 for a receipt that the customer has signed, which stays. */
  isSigned?: 0 | 1
}

export interface PrjAccessory extends Pick<PrjAttachment, 'attId' | 'attName' | 'createTime'> {
  path: string
}

/** What somebody did in a project. */
export interface PrjLogEntry {
  logId: string
  /** 1 added, 2 changed, 3 deleted, 4 clocked in or out, 5 something is wrong. */
  contentType: 1 | 2 | 3 | 4 | 5
  details: string
  operationTime: string
  operationName: string
}

/** A photo in the album of a project, which has them all. */
export interface MapDepotImg {
  imgId: string
  mapDepotPath: string
  mapDepotPath_T: string
  mapDepotPath_W: string
  createTime: string
  photographer: string
  photographerCn: string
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

/** A piece of a customer's equipment, as the archive has it. */
export interface ArchivedEquipment {
  id: string
  modelId: string
  modelName: string
  /** Its number in the archive. */
  qlcode: string
  /** The company to which it belongs. */
  owner: string
  /** Address of a picture of its nameplate. */
  namePlatePath?: string
}

export interface DeviceModel {
  modelId: string
  modelName: string
  /** What such equipment is called. */
  eqName: string
  deviceImgUrl?: string
}

/** What the initiation of a project sends. */
export interface NewProject extends Pick<
  PrjInfo,
  'prjName' | 'prjType' | 'serviceOwneId' | 'serviceOwner' | 'service' | 'serviceId' | 'planDeliverTime'
> {
  listContacts: NewPrjContact[]
  worksAreaSite: string
  planMoney: number | string | null
  serviceBuyer: string
  serviceBuyerId: string
  listConsignor: NewPrjContact[]
  /** Of the equipment archive; empty when the name was typed. */
  deviceId: string[]
  buyerBillno: string
  qaDays: number | string | null
  remark: string
  requirements: NewRequirement[]
  deviceName: string
}

export type NewPrjContact = Omit<PrjContact, 'managerId'>

export interface NewRequirement extends Pick<PrjRequirement, 'reqContent' | 'isEmphasis'> {
  /** Made on the phone; stored ones have an `id`. */
  requireId?: string
}

/** A customer's contact in the book that reports and epoxy projects take people from. */
export interface BookContact {
  customerId: string
  customerName: string
  mobilePhone?: string
  sex: number
  corpName?: string
  corpId?: string
  department?: string
  position?: string
  email?: string
  /** The account manager: 0 nobody, 1 the user, 2 somebody else. */
  connectionType: 0 | 1 | 2
  contactByName?: string
  contactByAccount?: string
  companyUserId?: string
}
