import type {
  DetailType,
  ReportCategory,
  ReportProject,
  ReportTemplate,
  VisitedPerson,
} from '@/features/reports/records'
import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

export const tables = () => ({
  reportTemplates: new Table<Template>(),
  workReports: new Table<Report>(),
  reportEntries: new RecordTable<Entry>('id', () => ({
    reportId: '',
    detailType: 1,
    planId: '',
    content: '',
    reportCategory: 1,
    projects: [],
    customs: [],
    createBy: '',
    createTime: timeText(),
  })),
  reportEvaluations: new Table<Evaluation>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface Template extends Omit<ReportTemplate, 'recipient' | 'ccs'> {
  /** The company whose reports these are. */
  corpId: string
  /** Who reports under it. */
  writers: string[]
  /** Who joins the company reports under it as well. */
  isForAll: boolean
  /** Who scores the reports, and who gets a copy and may comment on it. */
  recipients: string[]
  copies: string[]
}

/** A user's period under a template: it is there as soon as something is planned for it or the user begins to report. */
export interface Report {
  id: string
  templateId: string
  userId: string
  /** The last day of the period. */
  reportDate: string
  /** Empty until it is submitted. */
  submitTime: string
}

export interface Entry {
  id: string
  reportId: string
  detailType: DetailType
  /** The plan that was carried out. */
  planId: string
  content: string
  reportCategory: ReportCategory
  projects: ReportProject[]
  customs: VisitedPerson[]
  createBy: string
  createTime: string
}

/** Of a report or of one of its entries. */
export interface Evaluation {
  id: string
  reportId?: string
  entryId?: string
  evaluatorId: string
  score?: number
  content: string
}
