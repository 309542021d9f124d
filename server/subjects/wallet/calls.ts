import type { UserBalance } from '@/features/wallet/records'
import type { Calls } from '../../core/subject'

export const wallet: Calls = ({ on, store }) => {
  // Whatever id the path names, users see their own account.
  on('GET PROC api/user_Balance/accountInfo/:id', ({ user }): UserBalance => {
    const held = toCents(store.balanceEntries.list({ userId: user.id }))
    const underReview = toCents(store.withdrawals.list({ userId: user.id, approverStatus: 3 }))
    return {
      balance: held / 100,
      realBalance: (held - underReview) / 100,
      approvalMoney: underReview / 100,
    }
  })
}

/** Whole numbers add up exactly. */
const toCents = (rows: { changeMoney: number }[]) =>
  rows.reduce((cents, { changeMoney }) => cents + Math.round(changeMoney * 100), 0)
