/*
 * Fills the after-sales tables from the projects already in the store, so those must be seeded
 * first. Invoices and receipts follow from a project's money states and its beginning, visits from
 * its delivery. Days are counted from today, negative in the past, which keeps the records in step
 * with the projects' own dates.
 */
import { dateFromNow, daysBetween, daysFromNow, timeText } from '../../core/dates'
import type { Store } from '../../core/store'

export function seed(store: Store) {
  seedPayments(store)
  seedVisits(store)
}

/** What was invoiced and paid of a project's price follows from its states: 0 all, 1 a part, 2 nothing. */
function seedPayments(store: Store) {
  for (const project of store.projects.list()) {
    const { prjInfoId, planMoney, fullInvoiceStatus, fullReturnStatus, actBeginTime } = project
    const begun = daysBetween(timeText(), actBeginTime)
    // With a price of 1130 and state 0, the invoices are 300 and 700, as the price is divided by
    // 1.13 first. A project begun 20 days ago has them 17 and 12 days back.
    for (const [index, share] of parts[fullInvoiceStatus].entries())
      store.invoices.add({
        prjInfoId,
        invoiceCode: `3120${prjInfoId.padStart(2, '0')}0${index + 1}7`,
        inInvTime: daysFromNow(begun + 3 + index * 5, '10:20:00'),
        prjMoney: Math.round((planMoney / 1.13) * share * 100) / 100,
        isFullInvoice: share === 1 ? 1 : 0,
      })
    // Receipts take their share of the undivided price, so 1130 gives 339 and 791. They come three
    // days after the invoice of the same index.
    for (const [index, share] of parts[fullReturnStatus].entries())
      store.receipts.add({
        prjInfoId,
        setMoney: Math.round(planMoney * share * 100) / 100,
        setTime: daysFromNow(begun + 6 + index * 5, '15:00:00'),
        receiptDate: daysFromNow(begun + 5 + index * 5, '09:00:00'),
        returnedWay: index + 1,
        isReturned: share === 1 ? 1 : 0,
        remark: index ? '进度款' : '预付款',
      })
  }
}

/**
 * Shares of the price by state: those of 0 add up to the whole, those of 1 to half.
 */
const parts = { 0: [0.3, 0.7], 1: [0.3, 0.2], 2: [] }

/** Days from the delivery to each visit. The second one was cancelled, if its day is over. */
const daysOfVisits = [30, 90, 130, 330]

function seedVisits(store: Store) {
  for (const { prjInfoId, actDeliverTime } of store.projects.list({ isAfterSale: 0 })) {
    // For a delivery 100 days ago this is -100, and the visits fall on days -70, -10, 30 and 230:
    // one made, one cancelled, two open.
    const delivered = daysBetween(timeText(), actDeliverTime)
    for (const [index, days] of daysOfVisits.entries()) {
      const returnDate = dateFromNow(delivered + days)
      // A visit planned for today is not over yet.
      const isOver = delivered + days < 0
      const report = { returnPeople: '林海峰', returnContent: '现场查看修复部位，状况良好，客户无异议。' }
      // When isOver is false the spread adds nothing, and the visit keeps the table's starting
      // status 0, open.
      store.returnVisits.add({
        prjInfoId,
        returnDate,
        ...(isOver && (index === 1 ? { status: 2 } : { status: 1, ...report })),
      })
    }
  }
}
