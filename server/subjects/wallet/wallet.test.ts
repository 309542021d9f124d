import { expect, test } from 'vitest'
import type { UserBalance } from '@/features/wallet/records'
import { startPlatform } from '../../testClient'

const worker = '13800000003'

test('an account shows its own money, whoever is named', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const { id: userId } = store.users.find({ phone: worker })!
  for (const { id } of store.balanceEntries.list({ userId })) store.balanceEntries.remove(id)
  for (const changeMoney of [0.1, 0.2, 100]) store.balanceEntries.add({ userId, changeMoney })
  for (const { id } of store.withdrawals.list({ userId })) store.withdrawals.remove(id)
  store.withdrawals.add({ userId, changeMoney: 100.3, approverStatus: 3 })
  store.withdrawals.add({ userId, changeMoney: 50, approverStatus: 2 })

  const { result } = await call<UserBalance>('GET PROC api/user_Balance/accountInfo/1', {}, accessToken)
  expect(result).toEqual({ balance: 100.3, realBalance: 0, approvalMoney: 100.3 })
})
