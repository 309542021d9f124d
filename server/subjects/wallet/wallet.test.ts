/*
 * Tests withdrawals from request to payout, and who may read a statement. start prepares the
 * manager's account with known amounts and returns helpers: account and post go through the app's
 * calls, decide through the office's form. The tests then compare what the account shows after a
 * step. Balance, free money and money under review are checked together where a step may shift one
 * and leave the others.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type {
  Statement,
  StatementEntryDetail,
  UserBalance,
  WithdrawalRecord,
} from '@/features/wallet/records'
import { startPlatform } from '../../testClient'
import { enter } from './ledger'

const [manager, worker] = ['13800000001', '13800000003']

/** A user whose name is proven, with one card and a few amounts that came in. */
function start(amounts: number[] = []) {
  const platform = startPlatform()
  const { app, store, callAs } = platform
  const user = store.users.find({ phone: manager })!
  user.isRealNameCheck = 1
  // Seeded entries are removed, so that the balance is exactly the sum of the given amounts.
  for (const { id } of store.balanceEntries.list({ userId: user.id })) store.balanceEntries.remove(id)
  const entry = { typeCode: 0, sourceType: '工时报酬', corp: '', businessSummary: '' } as const
  for (const changeMoney of amounts)
    enter(store, { ...entry, userId: user.id, changeMoney, partyBAccount: '', partyBAccountName: '' })

  const [card] = store.personalRecords.qel_Hr_PaymentAccounts.list({ userId: user.id })
  return {
    ...platform,
    user,
    card: card!,
    // The 3 in the path has no effect, as the call answers for the signed-in user.
    account: async () =>
      (await callAs<UserBalance>(manager, 'GET PROC api/user_Balance/accountInfo/3', {})).result,
    post: <Data>(operation: string, fields: object) =>
      callAs<Data>(manager, `POST PROC api/user_Balance_Approval/${operation}`, fields),
    decide: (fields: Record<string, string>) =>
      app.request('/outside/withdrawals', { method: 'POST', body: new URLSearchParams(fields) }),
  }
}

test('a withdrawal leaves the account once the office has approved it and paid it out', async () => {
  // Binary fractions can't hold 0.1 and 0.2 exactly, yet the checks below want exactly 100.3.
  const { card, account, post, decide } = start([0.1, 0.2, 100])
  const { result } = await post<string>('add', { changeMoney: 100.3, paymentAccountsId: card.id })
  expect(await account()).toEqual({ balance: 100.3, realBalance: 0, approvalMoney: 100.3 })
  const { items } = (await post<PageResult<WithdrawalRecord>>('page', { approverStatus: '3' })).result
  expect(items).toMatchObject([{ businessNumber: result, paymentAccounts: '****5678', approverStatus: 3 }])

  const { id } = items[0]!
  // Paying straight from status 3 is refused; the approval has to come first.
  expect(await (await decide({ id, approverStatus: '4' })).json()).toMatchObject({ code: 400 })
  await decide({ id, approverStatus: '1' })
  // Approved money no longer counts as under review but stays blocked until it is paid: 100.3 - 0
  // - 100.3 = 0.
  expect(await account()).toEqual({ balance: 100.3, realBalance: 0, approvalMoney: 0 })
  // Sent twice to show that a repeated payout is not booked again, which would take the balance to
  // -100.3.
  await decide({ id, approverStatus: '4' })
  await decide({ id, approverStatus: '4' })
  expect(await account()).toEqual({ balance: 0, realBalance: 0, approvalMoney: 0 })

  const { monthDetail, ...sums } = (await post<Statement>('accountDetails', { typeCode: '1' })).result
  expect(sums).toMatchObject({ totalIncome: 0, totalExpenditure: 100.3 })
  expect(monthDetail.items).toMatchObject([{ typeCode: 1, changeMoney: 100.3, balance: 0 }])
  const detail = await post<StatementEntryDetail>('detailsContent', { id: monthDetail.items[0]!.id })
  expect(detail.data).toMatchObject({ totalExpenditure: 100.3, partyBAccount: card.creditCardNumbers })
})

test('what was refused can be asked for again', async () => {
  const { card, account, post, decide } = start([50])
  await post('add', { changeMoney: 50, paymentAccountsId: card.id })
  const { items } = (await post<PageResult<WithdrawalRecord>>('page', {})).result
  await decide({ id: items[0]!.id, approverStatus: '2', remark: '户名不一致' })
  // A refused request counts neither as under review nor as approved, so all 50 are free again.
  expect(await account()).toEqual({ balance: 50, realBalance: 50, approvalMoney: 0 })
  // Several statuses can be asked for at once, separated by commas.
  const refused = await post<PageResult<WithdrawalRecord>>('page', { approverStatus: '1,2' })
  expect(refused.result.items).toMatchObject([{ remark: '户名不一致' }])
})

// Nothing, less than nothing, a fraction of a cent, one cent more than there is, text that is no
// number, and a missing amount.
test.each([0, -5, 0.001, 100.01, 'NaN', undefined])('%s of 100 yuan is refused', async (changeMoney) => {
  const { card, account, post } = start([100])
  expect(await post('add', { changeMoney, paymentAccountsId: card.id })).toMatchObject({ code: 400 })
  expect((await account()).realBalance).toBe(100)
})

test('the card must be one’s own, and the name proven', async () => {
  const { store, user, card, post } = start([100])
  // The card exists but belongs to somebody else, so the refusal can't come from an unknown id.
  const [foreign] = store.personalRecords.qel_Hr_PaymentAccounts.list(({ userId }) => userId !== user.id)
  expect(await post('add', { changeMoney: 1, paymentAccountsId: foreign!.id })).toMatchObject({ code: 400 })
  user.isRealNameCheck = 0
  const refusal = await post('add', { changeMoney: 1, paymentAccountsId: card.id })
  // The app would show a message in place of its offer to prove the name.
  expect(refusal).toMatchObject({ code: 400, message: '', data: { errorCode: '666' } })
  // Neither refusal may leave a request behind; the seed makes none for this user.
  expect(store.withdrawals.list({ userId: user.id })).toEqual([])
})

test('nobody reads the entries of another account', async () => {
  // start empties the manager's account, so an entry that turned up in the list would have to be
  // somebody else's.
  const { store, post } = start()
  const { id: userId } = store.users.find({ phone: worker })!
  // The userId in the body must not replace that of the signed-in user.
  const { result } = await post<Statement>('accountDetails', { userId })
  expect(result.monthDetail.items).toEqual([])
  // The worker's entries come from the seed, so there is a real one to be refused.
  const [entry] = store.balanceEntries.list({ userId })
  expect(await post('detailsContent', { id: entry!.id })).toMatchObject({ code: 400 })
})
