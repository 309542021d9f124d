/*
 * Checks that agreeing to pay works for the caller's own roles, even if the call names another
 * user.
 */
import { expect, test } from 'vitest'
import { startPlatform } from '../../testClient'

test('people agree to their own pay alone, whomever the call names', async () => {
  const { store, callAs } = startPlatform()
  // This is the stored row itself, not a copy, so the checks below see what the calls change in
  // it.
  const waiting = store.teamMembers.find({ shareStatus: 1 })!
  const { prjInfoId, userId } = waiting
  const agree = async (phone: string) => {
    const path = 'POST api/PersonConfig/AffirmPersonConfig'
    return (await callAs(phone, path, { prjInfoId, userId })).code
  }
  await agree('13800000004')
  expect(await agree('13800000005')).toBe(400)
  expect(waiting.shareStatus).toBe(1)
  expect(await agree(store.users.get(userId).phone)).toBe(200)
  expect(waiting.shareStatus).toBe(2)
})
