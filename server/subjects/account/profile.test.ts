/*
 * Changes a user's name and picture through the calls and reads the profile back, with refused
 * values first to see that they leave nothing behind.
 */
import { expect, test } from 'vitest'
import type { UserInfo } from '@/core/records'
import { startPlatform } from '../../testClient'

/**
 * The third trial account, hence the id '3' in the profile below.
 */
const worker = '13800000003'

test('users change their name and picture', async () => {
  const { app, callAs } = startPlatform()
  const profile = async () => (await callAs<UserInfo>(worker, 'POST USER authApi/auth/GetUserInfo')).data
  // The id sent is another user's. The profile shows that the caller is renamed all the same.
  const rename = async (name: string) =>
    (await callAs(worker, 'POST authApi/user/updateUser', { name, id: '1' })).code
  const upload = async (file: File) =>
    (await callAs(worker, 'POST USER authApi/user/updateUserHead', { file })).code

  // A blank name and one of 31 characters are refused; spaces around a good name are cut off.
  expect([await rename(' '), await rename('字'.repeat(31)), await rename(' 王建军 ')]).toEqual([
    400, 400, 200,
  ])
  expect(await upload(new File(['<script>'], 'a.html', { type: 'text/html' }))).toBe(400)
  expect(await profile()).toMatchObject({ id: '3', name: '王建军', head: null })

  expect(await upload(new File(['picture'], 'a.png', { type: 'image/png' }))).toBe(200)
  // The address in the profile must lead to the same content and type that were uploaded.
  const picture = await app.request((await profile()).head)
  expect([picture.headers.get('Content-Type'), await picture.text()]).toEqual(['image/png', 'picture'])
})
