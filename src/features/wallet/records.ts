import type { PageResult } from '@/core/records'

/** The user's money account, in yuan. */
export interface UserBalance {
  balance: number
  /** What can be withdrawn. */
  realBalance: number
  /** Asked for and under review. */
  approvalMoney: number
}

/** What the user sends to withdraw money. */
export interface WithdrawalRequest {
  changeMoney: number
  paymentAccountsId: string
}

export interface WithdrawalRecord {
  id: string
  sourceName: string
  businessNumber: string
  changeMoney: number
  /** 1 approved, 2 refused, 3 under review, 4 paid out. */
  approverStatus: 1 | 2 | 3 | 4
  bankName: string
  /** The last characters of the card's number. */
  paymentAccounts: string
  applyByName: string
  createTime: string
  approverTime: string
  /** Why it was refused. */
  remark: string
}

/** What the receipt of a withdrawal shows. */
export type WithdrawalReceipt = Pick<
  WithdrawalRecord,
  'businessNumber' | 'applyByName' | 'bankName' | 'paymentAccounts' | 'approverStatus'
> & {
  /** As a text. */
  changeMoney: string
  remark?: string
}

export interface WithdrawalQuery {
  searchValue: string
  /** States joined by ","; empty: all. */
  approverStatus: string
  bankName: string
}

/** Money that came into an account or left it. */
export interface StatementEntry {
  id: string
  /** What it was for. */
  sourceType: string
  corp: string
  /** 0 income, 1 expense. */
  typeCode: 0 | 1
  changeMoney: number
  /** What the account held after it. */
  balance: number
  createTime: string
  /** Such as "2026-12". */
  month: string
  /** The day of the week: "Mon" to "Sun". */
  circumference: string
}

export interface StatementEntryDetail extends Pick<
  StatementEntry,
  'id' | 'typeCode' | 'balance' | 'createTime'
> {
  /** The amount, of income as well. */
  totalExpenditure: number
  transactionCode: string
  businessSummary: string
  /** The account at the other end, and its holder. */
  partyBAccount: string
  partyBAccountName: string
}

/** A page of an account's entries, with the sums of that page. */
export interface Statement {
  userName: string
  userCode: string
  userBalance: number
  totalIncome: number
  totalExpenditure: number
  monthDetail: PageResult<StatementEntry>
}

export interface StatementFilter {
  searchValue: string
  /** "0" income, "1" expense, null both. */
  typeCode: '0' | '1' | null
  /** Days such as "2026-12-5"; empty: no limit. */
  startTime: string
  endTime: string
}
