/** A photo or a video of an epoxy project, or of one of its records. */
export interface EpoxyPhoto {
  id: string
  filePath: string
  /** Small, and with texts printed on it. */
  filePath_T: string
  filePath_W: string
  /** Who took it. */
  createBy: string
  createName: string
  createTime: string
}

/** What photos belong to, as calls and the page of photos name it. */
export interface PhotoOwner {
  /** The record's id; empty for the project itself. */
  commonId: string
  commonType?: number
  commonBusName: string
}

/** A document of an epoxy project, or of one of its dispatch orders. */
export interface EpoxyAttachment {
  attId: string
  fileName: string
  fileSuffix: string
  filePath: string
  createTime: string
}

/** A code, several codes, a number or a text; nothing was entered when it is empty. */
export type ProcessValue = string | number | string[] | null

/** Something to check before departure, or a value of the process. */
export interface ProcessInfo {
  id: string
  tempStepCode: string
  stepInfoName: string
  /** Of something to check: its `dataType` once it is ticked. */
  stepContent?: ProcessValue
  /** 1 text, 2 and 3 number, 4 and 5 one choice, 6 several, 7 photos, whose value is how many there are, 8 date. */
  dataType: number
  /** The dictionary with the choices. */
  typeCode?: string
  isRequired: 0 | 1
  reminder?: string
  maxlength?: number
  dataUnit?: string
}

/** The hardness of the chocks of an order; those that are poured as a liquid have `PouringRow`s instead. */
export interface ShipHardness {
  id: string
  /** A code of dictionary "MinRigidity". */
  minHardnessValue?: string
  /** "1" when there is a video of the inspection. */
  isImg: '0' | '1'
  shipDataDetails: HardnessGroup[]
}

export interface HardnessGroup {
  title: string
  shipDataDetail: HardnessRow[]
}

export interface HardnessRow {
  id: string
  sort: number
  dataName?: string
  dataValue?: number | null
}

export interface PouringRow {
  id: string
  dataName: string
  dataValue: string
  /** "1" when there are photos of it. */
  isPhoto: '0' | '1'
}

/** Somebody who may sign for the report at the customer's. */
export interface ReceiptContact {
  managerId: string
  name: string
  phone: string
  companyName: string
  userID: string
  /** 0 with an account. */
  isRegistration: 0 | 1
  /** A code of dictionary "HY005". */
  status: number
}
