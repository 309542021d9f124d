/*
 * Takes a user's requests to withdraw money, lists them page by page, and carries them through the
 * office's decision to the payout. A request passes from the add call into askFor, which checks
 * the amount against the ledger's balance and stores a row in state 3. From there decide moves it
 * to 1 or 2, and from 1 to 4, where the money is booked through enter. Bank, card number and
 * holder are written into the row on asking, so the payout does not read the card again.
 */
import { sumMoney } from '@/core/money'
import type { PageResult } from '@/core/records'
import type { BankCard } from '@/features/personal-file/records'
import type { WithdrawalQuery, WithdrawalRecord, WithdrawalRequest } from '@/features/wallet/records'
import { timeText } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { accountOf, enter } from './ledger'
import type { Withdrawal } from './tables'

export const withdrawals: Calls = ({ on, store }) => {
  on<WithdrawalRequest>('POST PROC api/user_Balance_Approval/add', ({ body, user }) => {
    // Without a message the app only offers to prove the name.
    if (!user.isRealNameCheck) throw new Refusal('', { errorCode: '666' })
    const card = store.personalRecords.qel_Hr_PaymentAccounts.get(body.paymentAccountsId)
    if (card.userId !== user.id) throw new Refusal('请选择本人的银行卡')
    return askFor(store, user, card, body.changeMoney).businessNumber
  })

  on<WithdrawalQuery & PageQuery>('POST PROC api/user_Balance_Approval/page', ({ body, user }) => {
    const { approverStatus, bankName, searchValue } = body
    const states = approverStatus ? String(approverStatus).split(',') : []
    const rows = store.withdrawals.list(
      (row) =>
        row.userId === user.id &&
        isChosen(String(row.approverStatus), states) &&
        (!bankName || row.bankName === bankName) &&
        hasText([row.businessNumber, row.sourceName, row.bankName, row.cardNumber], searchValue),
    )
    // Reversed before paging, so page one starts with the rows last in the store. toRecord then
    // masks the rows of that page: card number 6222000011112345 leaves as ****2345.
    const page = paged(rows.toReversed(), body)
    return { ...page, items: page.items.map(toRecord) } satisfies PageResult<WithdrawalRecord>
  })
}

const toRecord = ({ cardNumber, ...row }: Withdrawal): WithdrawalRecord => ({
  ...row,
  paymentAccounts: `****${cardNumber.slice(-4)}`,
})

/** Asks for money of the user's account. */
export function askFor(
  store: Store,
  { id: userId, name }: User,
  card: BankCard,
  changeMoney: number,
  createTime = timeText(),
) {
  // Written as !(x > 0) so that NaN and undefined are refused too, which x <= 0 would let through.
  // The second half refuses an amount that sumMoney does not give back unchanged.
  if (!(changeMoney > 0) || sumMoney([changeMoney]) !== changeMoney) throw new Refusal('提现金额不正确')
  if (changeMoney > accountOf(store, userId).realBalance) throw new Refusal('可提现余额不足')
  const codes = store.withdrawals.list().map(({ businessNumber }) => businessNumber)
  return store.withdrawals.add({
    userId,
    sourceName: '余额提现',
    businessNumber: nextCode('TX', createTime, codes),
    changeMoney,
    approverStatus: 3,
    bankName: card.bankName,
    cardNumber: card.creditCardNumbers,
    cardHolder: card.userName,
    applyByName: name,
    createTime,
    approverTime: '',
    remark: '',
  })
}

interface Decision {
  approverStatus: Withdrawal['approverStatus']
  remark?: string
}

/** What may follow on each state. */
const nextStates: Record<number, number[]> = { 3: [1, 2], 1: [4] }

/** The office approves a withdrawal or refuses it, and pays out what is approved. */
export function decide(
  store: Store,
  id: string,
  { approverStatus, remark = '' }: Decision,
  time = timeText(),
) {
  const withdrawal = store.withdrawals.get(id)
  // From 3 the list is [1, 2], so a jump from 3 to 4 is refused. States 2 and 4 have no list, ?.
  // gives undefined and whatever is asked is refused, so a withdrawal in 4 is not paid out again.
  if (!nextStates[withdrawal.approverStatus]?.includes(approverStatus)) throw new Refusal('该申请已处理')
  if (approverStatus !== 4)
    return store.withdrawals.change(id, { approverStatus, remark, approverTime: time })

  const { userId, changeMoney, sourceName, businessNumber, bankName, cardNumber, cardHolder } = withdrawal
  const entry = {
    userId,
    typeCode: 1 as const,
    changeMoney,
    sourceType: '提现',
    corp: bankName,
    businessSummary: `${sourceName} ${businessNumber}`,
    partyBAccount: cardNumber,
    partyBAccountName: cardHolder,
  }
  // Booked before the state changes: if enter throws, the withdrawal stays in 1. The remark and
  // approverTime of the approval are left as they are.
  enter(store, entry, time)
  return store.withdrawals.change(id, { approverStatus })
}
