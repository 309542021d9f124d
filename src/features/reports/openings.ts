import type { EntryPair, ViewMode } from './day/reportDay'
import type { ReportProject, ReportTemplate } from './records'

/** What the page of a period gets with its address when it shows the reports of somebody else. */
export interface ReportOpening {
  template: ReportTemplate
  userId: string
  userName: string
  date: string
}

/** What the editor of an entry gets with its address. */
export interface EditorOpening extends EntryPair {
  template: ReportTemplate
}

/** What the page of an entry gets with its address. */
export interface EntryOpening extends EntryPair {
  date: string
  userName: string
  type: ViewMode
  /** The execution, when only its id is known. */
  detailId?: string
  workReportId?: string
  /** The day is still to come. */
  isAhead?: boolean
}

/** What the reports of a project get with their address. */
export interface ProjectOpening extends ReportProject {
  type: ViewMode
}
