import type { PageRoute } from '@/phone/pages'
import account from './account/routes'
import afterSales from './after-sales/routes'
import approvals from './approvals/routes'
import calendar from './calendar/routes'
import contacts from './contacts/routes'
import costs from './costs/routes'
import delivery from './delivery/routes'
import epoxyOrders from './epoxy-orders/routes'
import epoxyProjects from './epoxy-projects/routes'
import epoxyRecords from './epoxy-records/routes'
import exams from './exams/routes'
import factory from './factory/routes'
import home from './home/routes'
import iot from './iot/routes'
import login from './login/routes'
import materials from './materials/routes'
import me from './me/routes'
import messages from './messages/routes'
import personalFile from './personal-file/routes'
import plans from './plans/routes'
import projects from './projects/routes'
import recruitment from './recruitment/routes'
import reports from './reports/routes'
import statistics from './statistics/routes'
import team from './team/routes'
import wallet from './wallet/routes'
import workOrders from './work-orders/routes'

/** Every page of the app. */
export const routes: PageRoute[] = [
  login,
  home,
  workOrders,
  contacts,
  me,
  projects,
  plans,
  costs,
  team,
  epoxyProjects,
  epoxyOrders,
  epoxyRecords,
  materials,
  calendar,
  reports,
  personalFile,
  wallet,
  account,
  approvals,
  messages,
  delivery,
  afterSales,
  statistics,
  factory,
  iot,
  exams,
  recruitment,
].flat()
