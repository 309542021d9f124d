import type { ConfirmContact, ExaminingReport, ReportType } from '@/features/delivery/records'
import { Table } from '../../core/table'

export const tables = () => ({
  examiningReports: new Table<StoredReport>(),
  confirmations: new Table<Confirmation>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/** Of a project and a type the last one counts. */
export interface StoredReport extends Required<ExaminingReport> {
  id: string
  prjInfoId: string
  fileType: ReportType
}

/** Somebody of the customer was asked to confirm a document. */
export interface Confirmation extends Pick<ConfirmContact, 'status'> {
  id: string
  prjInfoId: string
  fileType: ReportType
  userId: string
}
