import { sumMoney } from '@/core/money'
import type { UserBalance } from '@/features/wallet/records'
import { timeText } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import type { Store } from '../../core/store'
import type { BalanceEntry } from './tables'

type NewEntry = Omit<BalanceEntry, 'id' | 'balance' | 'transactionCode' | 'createTime'>

/** Writes what came into an account or left it. */
export function enter(store: Store, entry: NewEntry, createTime = timeText()) {
  const { userId, typeCode, changeMoney } = entry
  const codes = store.balanceEntries.list().map(({ transactionCode }) => transactionCode)
  return store.balanceEntries.add({
    ...entry,
    balance: sumMoney([balanceOf(store, userId), typeCode ? -changeMoney : changeMoney]),
    transactionCode: nextCode('LS', createTime, codes),
    createTime,
  })
}

const balanceOf = (store: Store, userId: string) => store.balanceEntries.list({ userId }).at(-1)?.balance ?? 0

export function accountOf(store: Store, userId: string): UserBalance {
  const balance = balanceOf(store, userId)
  const askedFor = (approverStatus: 1 | 3) =>
    sumMoney(store.withdrawals.list({ userId, approverStatus }).map(({ changeMoney }) => changeMoney))
  const approvalMoney = askedFor(3)
  // What is approved leaves the account once it is paid out, and can't be asked for again until then.
  return { balance, approvalMoney, realBalance: sumMoney([balance, -approvalMoney, -askedFor(1)]) }
}
