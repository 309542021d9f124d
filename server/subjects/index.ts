import * as account from './account'
import * as afterSales from './after-sales'
import * as approvals from './approvals'
import * as calendar from './calendar'
import * as contacts from './contacts'
import * as costs from './costs'
import * as delivery from './delivery'
import * as epoxyOrders from './epoxy-orders'
import * as epoxyProjects from './epoxy-projects'
import * as epoxyRecords from './epoxy-records'
import * as exams from './exams'
import * as factory from './factory'
import * as iot from './iot'
import * as login from './login'
import * as materials from './materials'
import * as messages from './messages'
import * as personalFile from './personal-file'
import * as plans from './plans'
import * as projects from './projects'
import * as recruitment from './recruitment'
import * as reports from './reports'
import * as statistics from './statistics'
import * as system from './system'
import * as team from './team'
import * as wallet from './wallet'
import * as workOrders from './work-orders'

/** Each brings its tables, its calls and its seed; what one seeds, the next ones build on. */
export const subjects = [
  system,
  login,
  account,
  contacts,
  materials,
  projects,
  team,
  plans,
  workOrders,
  costs,
  epoxyProjects,
  epoxyOrders,
  epoxyRecords,
  calendar,
  reports,
  personalFile,
  wallet,
  approvals,
  messages,
  delivery,
  afterSales,
  statistics,
  factory,
  iot,
  exams,
  recruitment,
] as const
