/*
 * Defines the tables for return visits, invoices and receipts, with the values a new record starts
 * from. Code that adds a record can therefore leave fields out, such as the status of a visit.
 */
import type { InvoiceRecord, ReceiptRecord, ReturnVisit } from '@/features/after-sales/records'
import { RecordTable } from '../../core/recordTable'
import type { OfProject } from '../projects/tables'

/**
 * The starting values come from functions, so a new filePathList is made at each call and not
 * shared between records.
 */
export const tables = () => ({
  returnVisits: new RecordTable<Required<ReturnVisit>, 'dateId'>('dateId', () => ({
    prjInfoId: '',
    returnDate: '',
    returnPeople: '',
    returnContent: '',
    status: 0,
  })),
  invoices: new RecordTable<OfProject<InvoiceRecord>, 'detailId'>('detailId', () => ({
    prjInfoId: '',
    invoiceCode: '',
    inInvTime: '',
    prjMoney: 0,
    isFullInvoice: 0,
    filePathList: [],
  })),
  receipts: new RecordTable<OfProject<ReceiptRecord>, 'detailId'>('detailId', () => ({
    prjInfoId: '',
    setMoney: 0,
    setTime: '',
    receiptDate: '',
    returnedWay: 1,
    isReturned: 0,
    remark: '',
    filePathList: [],
  })),
})

declare module '../../core/store' {
  // Merges these tables into the Store type, so store.invoices and the others are typed wherever a
  // Store is used.
  interface Store extends ReturnType<typeof tables> {}
}
