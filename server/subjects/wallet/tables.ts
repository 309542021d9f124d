/*
 * Declares the wallet's two tables and merges them into the type of Store, so that
 * store.balanceEntries and store.withdrawals are typed wherever a store is used.
 */
import type { StatementEntry, StatementEntryDetail, WithdrawalRecord } from '@/features/wallet/records'
import { Table } from '../../core/table'

export const tables = () => ({
  balanceEntries: new Table<BalanceEntry>(),
  withdrawals: new Table<Withdrawal>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

/**
 * Leaves out month and circumference, because toEntry works them out from createTime.
 */
export interface BalanceEntry
  extends
    Omit<StatementEntry, 'month' | 'circumference'>,
    Pick<
      StatementEntryDetail,
      'transactionCode' | 'businessSummary' | 'partyBAccount' | 'partyBAccountName'
    > {
  userId: string
}

export interface Withdrawal extends Omit<WithdrawalRecord, 'paymentAccounts'> {
  userId: string
  /** The card as it was when the money was asked for. */
  cardNumber: string
  cardHolder: string
}
