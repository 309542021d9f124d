import type { InvoiceRecord, ReceiptRecord } from '@/features/after-sales/records'
import { RecordTable } from '../../core/recordTable'
import type { OfProject } from '../projects/tables'

export const tables = () => ({
  invoices: new RecordTable<OfProject<InvoiceRecord>, 'detailId'>('detailId', () => ({
    prjInfoId: '',
    invoiceCode: '',
    inInvTime: '',
    prjMoney: 0,
    isFullInvoice: 0,
  })),
  receipts: new RecordTable<OfProject<ReceiptRecord>, 'detailId'>('detailId', () => ({
    prjInfoId: '',
    setMoney: 0,
    setTime: '',
    receiptDate: '',
    returnedWay: 1,
    isReturned: 0,
    remark: '',
  })),
})
