/** The user's money account, in yuan. */
export interface UserBalance {
  balance: number
  /** What can be withdrawn. */
  realBalance: number
  /** Asked for and under review. */
  approvalMoney: number
}
