/*
 * Plans the visits to customers after a delivery and records what came of them. Setting up a
 * warranty writes its length to the project and adds the visits; a visit then goes from open (0)
 * to made (1) or cancelled (2). The list and the detail read both tables and work out the end of
 * the warranty and the next open visit at each call, so neither is stored. Managing a project is
 * needed for the set-up, seeing it is enough for the rest.
 */
import { daysAgo, toDate } from '@/core/dates'
import type {
  AfterSaleDetail,
  AfterSaleProject,
  AfterSaleQuery,
  ReturnVisit,
} from '@/features/after-sales/records'
import type { PageResult } from '@/core/records'
import { daysBetween, timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedProject, seenProject } from '../projects/rights'
import type { Project } from '../projects/tables'
import { deliveredProjects } from './delivered'

interface SetUp {
  prjInfoId: string
  /** In days. */
  warrantyPeriod: number
  returnDates: string[]
}

interface VisitReport extends Pick<ReturnVisit, 'dateId' | 'returnPeople' | 'returnContent'> {
  /** Where the visit was made on another day than the planned one. */
  returnDate?: string
}

/** The visits to customers after a delivery. */
export const visits: Calls = ({ on, store }) => {
  on<PageQuery & AfterSaleQuery>(
    'POST api/SaleAfterManagement/SaleAfterReturnedMoney',
    ({ body, user }): PageResult<AfterSaleProject> => {
      const page = paged(deliveredProjects(store, user, body), body)
      const items = page.items.map((project) =>
        toRow(project, store.returnVisits.list({ prjInfoId: project.prjInfoId })),
      )
      return { ...page, items }
    },
  )

  on<{ prjInfoId: string }>(
    'POST api/SaleAfterManagement/SaleAfterPjDetail',
    ({ body, user }): AfterSaleDetail => {
      const { prjInfoId, ...project } = seenProject(store, user, body.prjInfoId)
      const { prjName, prjCode, actDeliverTime } = project
      // toSorted makes a new array, so the list that came from the store keeps its order.
      const planned = store.returnVisits.list({ prjInfoId }).toSorted(byDay)
      return {
        prjInfoId,
        prjName,
        prjCode,
        actDeliverTime,
        ...warrantyOf(project),
        callbackDetailList: planned,
      }
    },
  )

  on<SetUp>('POST api/SaleAfterManagement/UpdateGuaranteePeriodAtSaleAfter', ({ body, user }) => {
    const { prjInfoId, actDeliverTime } = managedProject(store, user, body.prjInfoId)
    const warrantyPeriod = Number(body.warrantyPeriod)
    // Without a delivery there is no day for the warranty to run from.
    if (!actDeliverTime) throw new Refusal('项目尚未交付')
    // A text such as '365' is fine after the conversion; 0, 1.5 and NaN from a missing value are
    // refused.
    if (!Number.isInteger(warrantyPeriod) || warrantyPeriod <= 0) throw new Refusal('请输入质保周期')
    if (!body.returnDates?.length) throw new Refusal('请选择回访日期')
    // Visits from an earlier set-up stay, so new days add to them: days 9 and 20, then 20 and 40,
    // make three visits. The search below ignores the status, so a day whose visit was cancelled
    // is not planned again.
    store.projects.change(prjInfoId, { isAfterSale: 0, qaDays: warrantyPeriod })
    // The same call comes again when its reply was lost.
    for (const returnDate of new Set(body.returnDates))
      if (!store.returnVisits.find({ prjInfoId, returnDate }))
        store.returnVisits.add({ prjInfoId, returnDate })
  })

  on<VisitReport>('POST api/SaleAfterManagement/SaleAfterPjDetailUpdate', ({ body, user }) => {
    const { dateId, status, ...reported } = seenVisit(store, user, body.dateId)
    // Cancelling is final for reports: not even one with a day brings the visit back.
    if (status === 2) throw new Refusal('该回访已取消')
    const { returnPeople, returnContent, returnDate } = body
    // Only the form that shows the report sends a day. Whoever sends the same again has missed the reply.
    const isSame = returnPeople === reported.returnPeople && returnContent === reported.returnContent
    // For a visit already made, a different report without a day is refused, the same report
    // passes, and a report with a day replaces the old one.
    if (status === 1 && !returnDate && !isSame) throw new Refusal('该回访已有记录，请在“修改记录”中补充')
    if (!returnPeople?.trim()) throw new Refusal('请填写回访人员')
    if (!returnContent?.trim()) throw new Refusal('请填写回访记录')
    store.returnVisits.change(dateId, { returnPeople, returnContent, returnDate, status: 1 })
  })

  on<{ dateId: string }>('POST api/SaleAfterManagement/UpdateIsAfterSaleByDateId', ({ body, user }) => {
    const { dateId, status } = seenVisit(store, user, body.dateId)
    // A visit already cancelled passes and is set to 2 again, so a repeated call does no harm.
    if (status === 1) throw new Refusal('该回访已完成')
    store.returnVisits.change(dateId, { status: 2 })
  })
}

/** Whoever sees a project can make its visits. */
function seenVisit(store: Store, user: User, dateId: string) {
  const visit = store.returnVisits.get(dateId)
  // The project comes from the visit's own record and not from the caller, so the right is checked
  // for the project that the visit belongs to.
  seenProject(store, user, visit.prjInfoId)
  return visit
}

/**
 * Makes a list row from a project and its visits. Without an open visit, both nextSaleAfter and
 * remainDays are undefined.
 */
function toRow(project: Project, planned: ReturnVisit[]): AfterSaleProject {
  const { prjInfoId: id, prjName, prjCode, isAfterSale, actDeliverTime } = project
  // Only open visits count, also those whose day has passed: one that is two days late is still
  // next, with remainDays at -2.
  const next = planned.filter(({ status }) => status === 0).toSorted(byDay)[0]?.returnDate
  return {
    id,
    prjName,
    prjCode,
    isAfterSale,
    actDeliverTime,
    ...warrantyOf(project),
    saleAfterPrjdetailList: planned,
    nextSaleAfter: next,
    remainDays: next ? daysBetween(timeText(), next) : undefined,
  }
}

/**
 * Compares days as texts, which gives the order of the calendar as long as they are written year
 * first with padded numbers.
 */
const byDay = (a: ReturnVisit, b: ReturnVisit) => a.returnDate.localeCompare(b.returnDate)

/** The warranty runs from the delivery. */
function warrantyOf({ isAfterSale, qaDays, actDeliverTime }: Omit<Project, 'prjInfoId'>) {
  // Any code but 0 means no warranty was set up, and the row then has neither of the two fields.
  if (isAfterSale) return {}
  // The negative count goes forward from the delivery: delivered three days ago with 365 days, the
  // warranty ends 362 days from now.
  return { warrantyPeriod: qaDays, warrantyTime: timeText(daysAgo(-qaDays, toDate(actDeliverTime))) }
}
