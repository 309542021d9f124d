/*
 * Lists delivered projects with the state of their money, shows a project's invoices and receipts,
 * and takes in new ones. Adding an invoice or a receipt also moves the matching state on the
 * project, and the list reads that state rather than adding up the records. The record and the
 * list use different codes, so toCode translates on the way out. Reading needs sight of the
 * project, adding needs the right to manage it.
 */
import { daysAgo, dayText, toDate } from '@/core/dates'
import type { PageResult } from '@/core/records'
import type {
  AfterSaleQuery,
  InvoiceRecord,
  InvoicingProject,
  MoneyCode,
  NewPayment,
  ReceiptRecord,
} from '@/features/after-sales/records'
import { daysBetween, latestBy, timeText } from '../../core/dates'
import { keepFile } from '../../core/files'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { checkSeen, managedProject } from '../projects/rights'
import type { Project } from '../projects/tables'
import { deliveredProjects } from './delivered'

type OfProject = PageQuery & { prjInfoId: string }

/** A form carries each value as a text. */
type Added = { prjInfoId: string } & Record<keyof NewPayment, string>

/** After its delivery a project has this long to be paid, in days. */
const termOfPayment = 30

/** What was invoiced for a project, and what was paid. */
export const payments: Calls = ({ on, store }) => {
  on<PageQuery & AfterSaleQuery>(
    'POST api/SaleAfterManagement/SaleAfterCallback',
    ({ body, user }): PageResult<InvoicingProject> => {
      // Paging comes before toRow, so rows are built for the page asked for and not for the whole
      // list.
      const page = paged(deliveredProjects(store, user, body), body)
      return { ...page, items: page.items.map(toRow) }
    },
  )

  // A negative count of daysAgo goes forward: a delivery on 1 March is expected to be paid by 31
  // March. remainDays here counts the days since the delivery, so 12 days after it the value is
  // 12.
  const toRow = ({ prjInfoId, createBy, ...project }: Project): InvoicingProject => ({
    id: prjInfoId,
    prjName: project.prjName,
    prjCode: project.prjCode,
    createByName: store.users.get(createBy).name,
    predictReturnedTime: dayText(daysAgo(-termOfPayment, toDate(project.actDeliverTime))),
    fullInvoiceStatus: toCode[project.fullInvoiceStatus],
    fullReturnStatus: toCode[project.fullReturnStatus],
    actDeliverTime: project.actDeliverTime.slice(0, 10),
    remainDays: daysBetween(project.actDeliverTime, timeText()),
  })

  on<OfProject>(
    'POST api/SaleAfterManagement/SaleAfterInvoice',
    ({ body, user }): PageResult<InvoiceRecord> => {
      // The result isn't used: the check can only stop the call by throwing, so it has to stand
      // before the records are read.
      checkSeen(store, user, body.prjInfoId)
      const found = store.invoices.list({ prjInfoId: body.prjInfoId })
      return paged(found.toSorted(latestBy('inInvTime')), body)
    },
  )

  on<OfProject>(
    'POST api/SaleAfterManagement/InvoiceSaleAfterCallback',
    ({ body, user }): PageResult<ReceiptRecord> => {
      checkSeen(store, user, body.prjInfoId)
      const found = store.receipts.list({ prjInfoId: body.prjInfoId })
      return paged(found.toSorted(latestBy('setTime')), body)
    },
  )

  on<Added>('POST api/SaleAfterManagement/InvoiceCallbackAdd', async ({ body, files, user }) => {
    const project = managedProject(store, user, body.prjInfoId)
    const { prjInfoId } = project
    const money = Number(body.money)
    // Anything but 1, a missing value included, counts as a part.
    const isFull = Number(body.isFull) === 1 ? 1 : 0
    // Written this way round to catch NaN as well: a missing amount or 'abc' becomes NaN, which
    // money <= 0 would let through. An empty text becomes 0 and is refused too.
    if (!(money > 0)) throw new Refusal('请输入金额')
    if (!body.time) throw new Refusal('请选择时间')
    const kept = await Promise.all(files.map((file) => keepFile(store, file)))
    // Without files this is an empty list, and the record is added all the same.
    const filePathList = kept.map(({ url }) => ({ path: url, cteateTime: timeText() }))

    // Type 1 is a receipt; any other value is taken as an invoice, which needs a number.
    if (Number(body.type) === 1) {
      store.receipts.add({
        prjInfoId,
        setMoney: money,
        setTime: body.time,
        returnedWay: Number(body.returnedWay),
        isReturned: isFull,
        filePathList,
      })
      // For example, 2 (nothing) becomes 1 with a part and 0 with a full payment, and 0 stays 0
      // whatever comes in.
      project.fullReturnStatus = stateAfter(project.fullReturnStatus, isFull)
    } else {
      if (!body.code) throw new Refusal('请输入发票号')
      store.invoices.add({
        prjInfoId,
        invoiceCode: body.code,
        inInvTime: body.time,
        prjMoney: money,
        isFullInvoice: isFull,
        filePathList,
      })
      project.fullInvoiceStatus = stateAfter(project.fullInvoiceStatus, isFull)
    }
  })
}

/** From the codes of a project's record to those of the list. */
const toCode: Record<0 | 1 | 2, MoneyCode> = { 0: 1, 1: 0, 2: undefined }

/** What is settled stays so when one more part comes in. */
const stateAfter = (state: 0 | 1 | 2, isFull: 0 | 1) => (isFull || state === 0 ? 0 : 1)
