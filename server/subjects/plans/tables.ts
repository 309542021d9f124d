import type {
  ConstructionPlan,
  DetectionData,
  ImgRequire,
  PlanRequire,
  PlanTemplate,
  PrjDataGather,
  PrjGatherPart,
  ProjectReport,
  ProjectScheme,
  QelEqServiceBom,
  WorkRecord,
} from '@/features/plans/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'
import { dataEntryTables } from './dataEntry'

export const tables = () => ({
  ...dataEntryTables(),
  plans: new RecordTable<Plan, 'planId'>('planId', () => ({
    prjInfoId: '',
    planCode: '',
    planName: '',
    planDescribe: '',
    planStartTime: '',
    planEndTime: '',
    isPhoneRequire: 0,
    isDataEntering: 1,
    sort: 0,
  })),
  planRequires: new RecordTable<StoredPlanRequire, 'requireId'>('requireId', () => ({
    planId: '',
    requireContent: '',
    isEmphasis: 1,
    status: 1,
    createTime: timeText(),
    createBy: '',
    updateBy: '',
    updateTime: '',
    workRecords: '',
  })),
  imgRequires: new RecordTable<ImgRequire, 'imgReqId'>('imgReqId', () => ({
    planId: '',
    imgRequireTitle: '',
    requireCount: 1,
  })),
  gatherGroups: new RecordTable<PrjDataGather, 'gathereId'>('gathereId', () => ({
    planId: '',
    gathereName: '',
    isGenerate: 0,
  })),
  gatherParts: new RecordTable<GatherPart, 'partId'>('partId', () => ({
    planId: '',
    gathereId: '',
    partName: '',
    consultContent: '',
    deteCtionContent: '',
    retestContent: '',
    remarks: '',
  })),
  serviceBoms: new RecordTable<ServiceBom>('id', () => ({
    planId: '',
    pieceName: '',
    maintDesc: '',
    maintType: '',
  })),
  planTemplates: new RecordTable<StoredTemplate>('id', () => ({
    templateName: '',
    templateType: 0,
    createBy: '',
    templateValue: '',
  })),
  schemes: new RecordTable<StoredScheme, 'schemeId'>('schemeId', () => ({
    prjInfoId: '',
    schemeName: '',
    schemeContent: '',
    schemeImgId: '',
  })),
  repairReports: new RecordTable<StoredReport, 'reportId'>('reportId', () => ({
    prjInfoId: '',
    schemeName: '',
    beforeRepair: '',
    afterRepair: '',
  })),
  projectDocuments: new Table<ProjectDocument>(),
  modelBoms: new RecordTable<CatalogueBom>('id', () => ({ pieceName: '' })),
  detectionItems: new RecordTable<DetectionItem>('id', () => ({
    templateName: '',
    name: '',
    referenceData: '',
    remark: '',
  })),
  workRecords: new RecordTable<PlanWorkRecord, 'recordId'>('recordId', () => ({
    planId: '',
    recordContent: '',
    createTime: timeText(),
    userName: '',
  })),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** A task of a project's plan; its state follows from its orders. */
export interface Plan extends Omit<Required<ConstructionPlan>, 'planStatus'> {
  planCode: string
  /** Tasks stand in this order, and those with the same number as they were added. */
  sort: number
}

/** Names of users are looked up. */
export interface StoredPlanRequire extends Omit<Required<PlanRequire>, 'userName'> {
  createBy: string
  updateBy: string
}

export interface GatherPart extends Required<PrjGatherPart> {
  planId: string
  /** The group; empty for a measurement that belongs to the task alone. */
  gathereId: string
}

export interface ServiceBom extends Required<QelEqServiceBom> {
  planId: string
}

export interface PlanWorkRecord extends WorkRecord {
  planId: string
}

/** A line of the company's bills of materials. */
export interface CatalogueBom {
  id: string
  pieceName: string
}

/** Something that the company measures in its usual jobs, by the template that it belongs to. */
export interface DetectionItem extends Required<DetectionData> {
  id: string
  templateName: string
}

export interface StoredTemplate extends PlanTemplate {
  /** 0 of the user who saved it, 1 of the company. */
  templateType: 0 | 1
  createBy: string
}

/** Its photo is one of the project's album. */
export type StoredScheme = Required<Omit<ProjectScheme, 'schemeImgUrl'>> & { prjInfoId: string }

export interface StoredReport extends Omit<ProjectReport, 'projectReportImgs'> {
  prjInfoId: string
  /** Photos of the project's album. */
  beforeRepair: string
  afterRepair: string
}

/** A document that was made of a project; the last one of its kind counts. */
export interface ProjectDocument {
  id: string
  prjInfoId: string
  kind: 'programme' | 'report'
  url: string
}
