import type { ClockStatus, WorkStatus } from '@/features/work-orders/records'

/** A task of a project's plan. */
export interface ConstructionPlan {
  planId: string
  prjInfoId: string
  planName: string
  planDescribe?: string
  /** A code of dictionary "A1008": 0 nobody has it, 1 not begun, 2 begun, 3 all orders done or closed. */
  planStatus: 0 | 1 | 2 | 3
  planStartTime?: string
  planEndTime?: string
  /** 0 when the task asks for photos, or for entries in a table. */
  isPhoneRequire: 0 | 1
  isDataEntering: 0 | 1
}

/** A task in the list of its project. */
export interface PlanListItem extends ConstructionPlan {
  /** 0 once the task is done. */
  isFinish: 0 | 1
  /** Work requirements that are done, and all. */
  workNumber: number
  allWorkNumber: number
  /** Photos that were taken, and that the task asks for. */
  imgNumber: number
  allImgNumber: number
  userList: PlanUser[]
}

/** A task as its record of execution gets it. */
export interface PlanDetail extends ConstructionPlan {
  prjCode: string
  prjName: string
  /** The first sign-in; the last sign-out once the task is done. */
  beginExecutionTime?: string
  endExecutionTime?: string
  /** Parts to process and measurement items: all, and those that are done. */
  bomCount: number
  bomCompleteCount: number
  askCount: number
  askCompleteCount: number
}

/** What has been set for a task. */
export interface PlanTaskCount extends Pick<ConstructionPlan, 'planName' | 'planStartTime' | 'planEndTime'> {
  /** The first day that the task may begin on. */
  projectTime: string
  planRequestCount: number
  imageRequestCount: number
  partsRequestCount: number
  gatherPartRequestCount: number
}

/** Somebody who has an order for a task. */
export interface PlanUser {
  workOrdeId: string
  planId: string
  /** The membership in the project's team. */
  managerId?: string
  userId: string
  userName: string
  account: string
  phone: string
  headPortrait?: string
  corpName?: string
  /** The state of the order. */
  status: WorkStatus
  /** Why it was refused or closed. */
  returnReason?: string
  clockStatus: ClockStatus
}

/** Something that has to be done for a task. */
export interface PlanRequire {
  requireId: string
  planId: string
  requireContent: string
  /** 0 important, 1 normal. */
  isEmphasis: 0 | 1
  /** 0 done, 1 not done. */
  status: 0 | 1
  createTime: string
  /** Who did it and when; before that, who asked for it. */
  userName: string
  updateTime?: string
  /** What the worker wrote about it. */
  workRecords?: string
}

export interface PlanRequireInfo extends PlanRequire {
  prjName: string
  beforeRepair: RepairImg[]
  afterRepair: RepairImg[]
}

/** What has to be photographed for a task. */
export interface ImgRequire {
  imgReqId: string
  planId: string
  imgRequireTitle: string
  requireCount: number
}

/** The photos taken for a requirement. The casual ones come as a group without an id and a title. */
export interface ImgRequireGroup extends Partial<ImgRequire> {
  /** 0 once there are enough. */
  status: 0 | 1
  imgCount: number
  con_ImgPathList: ConstructionImg[]
}

/** A photo or a video of the work. */
export interface ConstructionImg {
  imgId: string
  /** The file as it was uploaded, a small one, and one with texts printed on it. */
  path: string
  path_T: string
  path_W: string
  /** Who took it. */
  photographer: string
  photographerCn: string
}

/** A photo of something before or after it was worked on. */
export interface RepairImg {
  imgId: string
  imgUrl_T: string
  imgUrl_W: string
}

/** A named group of measurements of a task. */
export interface PrjDataGather {
  gathereId: string
  gathereName: string
  planId: string
  /** 1 once there is a report of it. */
  isGenerate: 0 | 1
}

/** Something to measure or to inspect; it belongs to a group, or to its task alone. */
export interface PrjGatherPart {
  partId: string
  partName: string
  /** What it should be, what was found at first, and after the repair. */
  consultContent?: string
  deteCtionContent?: string
  retestContent?: string
  remarks?: string
}

export interface PrjGatherPartDetail extends PrjGatherPart {
  beforeRepairList: GatherPartImg[]
  afterRepairList: GatherPartImg[]
}

/** A measurement as lists of them have it. */
export interface ListedMeasurement extends PrjGatherPartDetail {
  /** Its remarks. */
  elseContent?: string
}

export interface GatherPartImg {
  partImgId: string
  path: string
  path_T: string
  path_W: string
}

/** A part to process. */
export interface QelEqServiceBom {
  id: string
  pieceName: string
  /** What became of it: a text, and its code when it is one of dictionary "Conclusion_Handling". */
  maintDesc?: string
  maintType?: string
}

export interface QelEqServiceBomDetail extends QelEqServiceBom {
  beforeRepair: RepairImg[]
  afterRepair: RepairImg[]
}

/** Something that happened to an order of a task. */
export interface WorkRecord {
  recordId: string
  recordContent: string
  createTime: string
  userName: string
}

/** A step of the work as the user's company names it. */
export interface ProcessStep {
  id: string
  seqNo: number
  name: string
}

/** Measurements to take over into a task, kept by a user or by the company. */
export interface PrjGatherPartTemplate {
  gathereName: string
  /** A damaged template has none. */
  partNameList?: string[]
  /** The measurement behind each name. */
  ids: string[]
  /** The project that it was taken from; of the user's own alone. */
  prjCode?: string
  prjName?: string
}

/** A measurement of a company's template. */
export interface DetectionData {
  name: string
  referenceData?: string
  remark?: string
}

/** A line of a bill of materials, or a part that was typed in. */
export interface ModelBom {
  modelBomId?: string
  pieceName: string
}

/** The tasks of a project, kept to start another one from. */
export interface PlanTemplate {
  id: string
  templateName: string
  /** A `TemplatePlan` as JSON. */
  templateValue: string | null
}

export interface TemplatePlan {
  /** The project that it was saved from. */
  PrjInfoId: string
  PlanList: TemplateTask[]
}

export interface TemplateTask {
  PlanId: string
  PlanName: string
  PlanDescribe?: string
  PlanRequireList: { RequireContent: string; IsEmphasis: 0 | 1 }[]
  PlanImgRequireList: { ImgRequireTitle: string; RequireCount: number }[]
}

/** What the documents of a project begin with. */
export interface DocumentHead {
  prjName: string
  prjCode: string
  serviceOwner: string
  service: string
  /** Who manages the project, and who works there. */
  consignor: string
  constructor: string
  modelName?: string[]
  buyerBillno?: string
  /** Addresses of the documents that were made last. */
  reportUrl?: string
  programmeUrl?: string
}

/** What is to be done, for the plan document of a project. */
export interface ProjectScheme {
  schemeId: string
  schemeName: string
  schemeContent: string
  /** A photo of the project's album. */
  schemeImgId?: string
  schemeImgUrl?: string
}

/** Something before and after its repair, for the report of a project. */
export interface ProjectReport {
  reportId: string
  schemeName: string
  projectReportImgs: ReportImg[]
}

export interface ReportImg {
  imgId: string
  imgUrl: string
  /** 1 before, 2 after the repair. */
  imgType: 1 | 2
}

/** A task with what was done for it. */
export interface ConstructionRecord extends Pick<
  ConstructionPlan,
  'planName' | 'planStartTime' | 'planEndTime'
> {
  ehitID: string
  requires: (Pick<PlanRequire, 'requireContent' | 'isEmphasis' | 'status'> & {
    planImgs: { imgId: string; filePath: string; filePath_W?: string }[]
  })[]
}

/** Rows of one kind in the table of values that a task asks for. */
export interface DataEntryType {
  typetContent: string
  columnNumbe: number
  /** The titles of the columns, joined by ",". */
  header?: string
  dataValueDetail?: DataEntryRow[]
}

export interface DataEntryRow {
  dateReqId: string
  /** "dateValue1" is the first column's. */
  [value: `dateValue${number}`]: string | undefined
}
