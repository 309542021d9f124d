/** What is signed for: 4 the receipt of a project, 7 the report of what was measured in it. */
export type ReportType = 4 | 7

/** A document that was written from the records of a project. */
export interface ExaminingReport {
  /** Address of the PDF file, and its name without the extension. */
  attPath?: string
  attName: string
  createTime: string
}

/** Somebody of the customer who may confirm a document of a project. */
export interface ConfirmContact {
  /** Missing while the person has no account. */
  userID?: string
  name: string
  phone: string
  companyName: string
  /** 0 asked, 1 confirmed, 2 refused, 4 not asked yet. */
  status: 0 | 1 | 2 | 4
}
