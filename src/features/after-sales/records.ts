/** A delivered project in the list of after-sales service. */
export interface AfterSaleProject {
  id: string
  prjName: string
  prjCode: string
  /** 0 once the service is set up; before that, what follows `actDeliverTime` is not there. */
  isAfterSale: 0 | 1
  actDeliverTime: string
  /** The warranty, in days, and its end. */
  warrantyPeriod?: number
  warrantyTime?: string
  saleAfterPrjdetailList?: ReturnVisit[]
  /** The day of the next visit, and how many days are left until then. */
  nextSaleAfter?: string
  remainDays?: number
}

/** The after-sales service of a project, as its own page gets it. */
export interface AfterSaleDetail extends Pick<
  AfterSaleProject,
  'prjName' | 'prjCode' | 'actDeliverTime' | 'warrantyPeriod' | 'warrantyTime'
> {
  prjInfoId: string
  callbackDetailList?: ReturnVisit[]
}

/** A planned visit to a customer after the delivery. */
export interface ReturnVisit {
  dateId: string
  prjInfoId: string
  /** The day for which it is planned. */
  returnDate: string
  /** Who made it, and what was found. */
  returnPeople?: string
  returnContent?: string
  /** 0 open, 1 made, 2 cancelled. */
  status: 0 | 1 | 2
}

/** 0 a part and 1 all has been invoiced or paid, else nothing; the record of a project counts otherwise. */
export type MoneyCode = 0 | 1 | undefined

/** A delivered project in the list of what is invoiced and paid. */
export interface InvoicingProject {
  id: string
  prjName: string
  prjCode: string
  createByName: string
  /** The day by which it should be paid. */
  predictReturnedTime: string
  fullInvoiceStatus: MoneyCode
  fullReturnStatus: MoneyCode
  /** The day of the delivery, and how many days have passed since. */
  actDeliverTime: string
  remainDays: number
}

/** What both lists ask for. */
export interface AfterSaleQuery {
  searchValue: string
  /** 1 to 6: set up, finished or delivered, of each first the oldest and then the newest. */
  sortord: number
  /** 1 the user's own, 2 those open to the company, 0 both. */
  prjOwnership: number
  /** 3 fans, 4 epoxy, 5 ships, joined by ","; empty for all. The types of projects have other codes. */
  prjType: string
  /** A code of dictionary "A003": the status that the projects have reached. */
  prjStatus: string
}

/** An invoice of a project. */
export interface InvoiceRecord {
  detailId: string
  invoiceCode: string
  /** When it was written. */
  inInvTime: string
  /** Without tax. */
  prjMoney: number
  /** 1 for all of the project, 0 for a part. */
  isFullInvoice: 0 | 1
  filePathList?: PaymentFile[]
}

/** A payment that a customer has made for a project. */
export interface ReceiptRecord {
  detailId: string
  /** With tax. */
  setMoney: number
  /** When the money came in, and when the bill for it. */
  setTime: string
  receiptDate?: string
  /** A code of dictionary "A008". */
  returnedWay: number
  /** 1 for all of the project, 0 for a part. */
  isReturned: 0 | 1
  remark?: string
  filePathList?: PaymentFile[]
}

export interface PaymentFile {
  path: string
  /** When it was stored; the server writes it so. */
  cteateTime: string
}

/** An invoice or a receipt, as it is added. */
export interface NewPayment {
  /** 0 an invoice, 1 a receipt. */
  type: 0 | 1
  /** The number of the invoice. */
  code: string
  time: string
  isFull: 0 | 1
  money: number | string | null
  /** How a receipt came in: a code of dictionary "A008". */
  returnedWay?: number
}
