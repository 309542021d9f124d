import type { TaskAttachment } from '@/features/calendar/records'

/** 1 a day, 2 a week, 3 a month. */
export type PeriodType = 1 | 2 | 3

/** What a user may do with another one's reports: 0 nothing, 1 comment, 2 score, too, and plan that user's days. */
export type Authority = 0 | 1 | 2

/** Says who reports to whom, and how often. */
export interface ReportTemplate {
  id: string
  name: string
  type: PeriodType
  /** 1: a period can be reported on until `cutoffTime` of the next day; else until its own last day ends. */
  deadline: 0 | 1
  /** 09:00 */
  cutoffTime?: string
  /** The names of those to whom the reports go, and of those who get a copy. */
  recipient?: string
  ccs?: string
}

/** What one user reports for one period. */
export interface WorkReport {
  id: string
  userId: string
  /** The name of that user. */
  reporter: string
  /** The last day of the period. */
  reportDate: string
  /** 1 submitted. */
  status: 0 | 1
  details?: ReportDetail[]
  evaluates: ReportEvaluation[]
  recipient?: string
  ccs?: string
}

/** 1 what was done, 2 what is planned for a day. */
export type DetailType = 1 | 2

export interface ReportDetail {
  id: string
  detailType: DetailType
  /** The plan that was carried out. */
  planId?: string
  content: string
  reportCategory: ReportCategory
  projects: ReportProject[]
  customs: VisitedPerson[]
  attachments: TaskAttachment[]
  evaluates: ReportEvaluation[]
  createBy: string
  creatorName: string
  createTime: string
  /** Whose day it is about; somebody else may have planned it. */
  planOwner: string
  /** An execution may have none. */
  planDate?: string
  /** Missing as long as there is no report for that day. */
  reportId?: string
  templateId: string
}

export const reportCategories = [
  { text: '项目业务', value: 1 },
  { text: '内部业务', value: 2 },
] as const
export type ReportCategory = (typeof reportCategories)[number]['value']

export interface ReportProject {
  projectId: string
  projectCode: string
  projectName: string
  /** 1 an epoxy project, 2 an ordinary one. */
  projectType: 1 | 2
}

export interface VisitedPerson {
  customerId: string
  userName: string
  phoneNumber?: string
  /** How they were visited; the same for all people of an entry. */
  contactWay?: string
}

/** What a reviewer says about a report, with a score, or about one of its entries. */
export interface ReportEvaluation {
  id: string
  evaluatorId: string
  evaluator: string
  avatar?: string
  /** 1 to 5. */
  score?: number
  content?: string
}

/** What the editor sends of an entry. */
export interface ReportDetailInput extends Pick<
  ReportDetail,
  'content' | 'reportCategory' | 'projects' | 'customs'
> {
  id?: string
  attachmentIds: string[]
  removedAttachIds: string[]
}

export interface PlanInput extends ReportDetailInput {
  /** The same day. */
  date: string
  planDate: string
  templateId?: string
  /** Empty for one's own plan. */
  planOwner: string
}

export interface ExecutionInput extends ReportDetailInput {
  planId: string | null
}

/** A period that has a report. */
export interface PeriodMark {
  day: string
  score?: number
  status: 0 | 1
}

/** Which reports a reviewer wants to see. */
export interface ReviewQuery {
  extra: string
  page: number
  size: number
  orderField: 'reportDate' | 'reporter' | 'submitTime'
  desc: boolean
  templateId: string
  /** Empty for all. */
  evaluated: boolean | ''
  startDate: string | null
  endDate: string | null
}

export interface ReviewRow {
  id: string
  userId: string
  avatar?: string
  reporter: string
  templateId: string
  templateName: string
  /** "待评" until the viewer has evaluated the report. */
  evaluate: string
  reportDate: string
  submitTime: string
}

export interface RankingRow {
  userId: string
  userName: string
  account: string
  /** -1 without one. */
  score: number
  position: number
}

/** An entry that names a project. */
export interface ProjectStep {
  reportDetailId: string
  reportDate: string
  userName: string
  content: string
  /** From this entry to the next one in the list. */
  days: number
}

/** A project that an entry may name. */
export interface ProjectRow extends ReportProject {
  owner?: string
}

/** A customer's person who was visited. */
export interface CustomerDetail {
  name: string
  /** 1 male. */
  sex?: number
  phone?: string
  corpName?: string
  department?: string
  position?: string
  address?: string
  email?: string
  /** Missing until the person has registered in the customers' app. */
  lastLoginTime?: string
  visitTimes: number
}
