import { Table } from '../../core/table'

export const tables = () => ({
  balanceEntries: new Table<BalanceEntry>(),
  withdrawals: new Table<Withdrawal>(),
})

export interface BalanceEntry {
  id: string
  userId: string
  /** In yuan; below zero when it was paid out. */
  changeMoney: number
}

export interface Withdrawal {
  id: string
  userId: string
  changeMoney: number
  /** 1 approved, 2 refused, 3 under review, 4 paid out. */
  approverStatus: 1 | 2 | 3 | 4
}
