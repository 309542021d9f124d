import { daysFromNow } from '../../core/dates'
import type { Store } from '../../core/store'

/** What was invoiced and paid of a project's price follows from its states: 0 all, 1 a part, 2 nothing. */
export function seed(store: Store) {
  for (const project of store.projects.list()) {
    const { prjInfoId, planMoney, fullInvoiceStatus, fullReturnStatus, actBeginTime } = project
    const begun = Math.round((Date.parse(actBeginTime) - Date.now()) / 86_400_000)
    for (const [index, share] of parts[fullInvoiceStatus].entries())
      store.invoices.add({
        prjInfoId,
        invoiceCode: `3120${prjInfoId.padStart(2, '0')}0${index + 1}7`,
        inInvTime: daysFromNow(begun + 3 + index * 5, '10:20:00'),
        prjMoney: Math.round((planMoney / 1.13) * share * 100) / 100,
        isFullInvoice: share === 1 ? 1 : 0,
      })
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

const parts = { 0: [0.3, 0.7], 1: [0.3, 0.2], 2: [] }
