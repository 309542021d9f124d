/*
 * Registers a new user with somebody's invitation code and checks whose list of invited users
 * shows the newcomer.
 */
import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { InvitedUser } from '@/features/account/records'
import { startPlatform } from '../../testClient'

test('who registers with an invitation code is in the list of its owner alone', async () => {
  const { call, callAs, receiveCode, store } = startPlatform()
  const phone = '13900000009'
  // An invitation code is the account number of the user who invites.
  const invitationCode = store.users.find({ name: '赵小磊' })!.account
  await call('POST USER authApi/auth/GetAppAuthCode', { loginType: 0, phone, code: await receiveCode(phone) })
  await call('POST USER authApi/auth/RegisterByApp', { phone, name: '周敏', invitationCode })

  const invitedBy = async (inviter: string) => {
    const fields = { searchValue: '', pageNo: 1, pageSize: 24 }
    const path = 'POST authApi/user/InvitedUserList'
    return (await callAs<PageResult<InvitedUser>>(inviter, path, fields)).data.items
  }
  // The array must match in length too, so the newcomer is the only one this user has invited.
  expect(await invitedBy('13800000004')).toMatchObject([{ name: '周敏', phone }])
  // This user has invited others in the seeded data, so the list is not just empty.
  expect((await invitedBy('13800000002')).map(({ name }) => name)).not.toContain('周敏')
})
