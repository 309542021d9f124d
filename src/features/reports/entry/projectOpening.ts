import type { ViewMode } from '../day/reportDay'
import type { ReportProject } from '../records'

/** What the reports of a project get with their address. */
export interface ProjectOpening extends ReportProject {
  type: ViewMode
}
