import type { PageResult } from '@/core/records'
import type { InvoiceRecord, ReceiptRecord } from '@/features/after-sales/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { checkSeen } from '../projects/rights'

type OfProject = PageQuery & { prjInfoId: string }

/** What was invoiced for a project, and what was paid. */
export const payments: Calls = ({ on, store }) => {
  on<OfProject>(
    'POST api/SaleAfterManagement/SaleAfterInvoice',
    ({ body, user }): PageResult<InvoiceRecord> => {
      checkSeen(store, user, body.prjInfoId)
      return paged(store.invoices.list({ prjInfoId: body.prjInfoId }), body)
    },
  )

  on<OfProject>(
    'POST api/SaleAfterManagement/InvoiceSaleAfterCallback',
    ({ body, user }): PageResult<ReceiptRecord> => {
      checkSeen(store, user, body.prjInfoId)
      return paged(store.receipts.list({ prjInfoId: body.prjInfoId }), body)
    },
  )
}
