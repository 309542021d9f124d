import type {
  ClockingRange,
  PrjAttachment,
  PrjConfiguration,
  PrjInfo,
  PrjLogEntry,
  PrjMaterialPlan,
  PrjRequirement,
} from '@/features/projects/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'
import { equipmentTables } from './equipment'

export const tables = () => ({
  ...equipmentTables(),
  projects: new RecordTable<Project, 'prjInfoId'>('prjInfoId', blankProject),
  projectConfigurations: new RecordTable<OfProject<PrjConfiguration>, 'conId'>('conId', () => ({
    prjInfoId: '',
    isUnfold: 0,
    isHideIdentity: 0,
    prjOpen: 2,
    isClockingRange: 0,
  })),
  projectRequirements: new RecordTable<OfProject<PrjRequirement>>('id', () => ({
    prjInfoId: '',
    reqContent: '',
    isEmphasis: 1,
  })),
  projectMaterials: new RecordTable<OfProject<Omit<PrjMaterialPlan, 'id'>>, 'materialPlanId'>(
    'materialPlanId',
    () => ({
      prjInfoId: '',
      materialId: '',
      materialName: '',
      materialSpec: '',
      materialBrand: '',
      materialDesc: '',
      materialPrice: '',
      coverUrl_T: '',
      count: 1,
    }),
  ),
  clockRanges: new RecordTable<ClockRange>('id', () => ({
    prjInfoId: '',
    longitude: 0,
    latitude: 0,
    rangeName: '',
    range: 2,
  })),
  projectAttachments: new RecordTable<Attachment, 'attId'>('attId', () => ({
    prjInfoId: '',
    attType: '1',
    attName: '',
    attachmentPath: '',
    createTime: timeText(),
    isSigned: 0,
  })),
  projectLog: new RecordTable<OfProject<PrjLogEntry>, 'logId'>('logId', () => ({
    prjInfoId: '',
    contentType: 1,
    details: '',
    operationTime: timeText(),
    operationName: '',
  })),
  photos: new RecordTable<Photo, 'imgId'>('imgId', () => ({
    prjInfoId: '',
    planId: '',
    workOrderId: '',
    shows: '',
    shownId: '',
    isAfter: false,
    photographer: '',
    createTime: timeText(),
    path: '',
    path_T: '',
    path_W: '',
  })),
  photoMarks: new Table<PhotoMark>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** A record of a project of either kind. */
export type OfProject<Row> = Required<Row> & { prjInfoId: string }

export interface Project extends Required<PrjInfo> {
  /** The user who set it up. */
  createBy: string
}

const blankProject = (): Omit<Project, 'prjInfoId'> => ({
  prjCode: '',
  prjName: '',
  prjType: '',
  prjStatus: '0',
  previousState: '',
  suspendRemark: '',
  serviceOwner: '',
  serviceOwneId: '',
  listContacts: [],
  serviceBuyer: '',
  serviceBuyerId: '',
  buyerBillno: '',
  listConsignor: [],
  service: '',
  serviceId: '',
  worksAreaSite: '',
  planMoney: 0,
  qaDays: 0,
  deviceName: '',
  listQelEqModel: [],
  remark: '',
  prjCover: '',
  signedStatus: 0,
  fullInvoiceStatus: 2,
  fullReturnStatus: 2,
  isAfterSale: 1,
  createBy: '',
  createTime: timeText(),
  planDeliverTime: '',
  actBeginTime: '',
  actFinishTime: '',
  actDeliverTime: '',
  receivingTime: '',
})

export type ClockRange = OfProject<ClockingRange>

export interface Attachment extends OfProject<PrjAttachment> {
  /** A code of dictionary "file_type"; "8" are the papers of the customer's order. */
  attType: string
}

/** A photo or video of a project of either kind, whichever page took it. */
export interface Photo {
  imgId: string
  prjInfoId: string
  /** The task and the order in which it was taken; empty without one. */
  planId: string
  workOrderId: string
  /** The record that it belongs to, by its table; a casual photo has none. */
  shows: '' | 'imgRequires' | 'planRequires' | 'gatherParts' | 'serviceBoms'
  shownId: string
  /** Taken after the work, or at the second measurement. */
  isAfter: boolean
  /** The user who took it. */
  photographer: string
  createTime: string
  /** The file as it was uploaded, a small one, and one with texts printed on it. */
  path: string
  path_T: string
  path_W: string
}

/** A user's mark on a photo. */
export interface PhotoMark {
  id: string
  imageId: string
  userId: string
  /** 1 an up mark, 0 a down mark. */
  opType: 0 | 1
  /** The reason of a down mark. */
  content: string
}
