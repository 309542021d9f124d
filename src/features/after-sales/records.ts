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
}
