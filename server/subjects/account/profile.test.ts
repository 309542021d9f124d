import { expect, test } from 'vitest'
import type { UserInfo } from '@/core/records'
import { startPlatform } from '../../testClient'

const worker = '13800000003'

test('users change their name and picture', async () => {
  const { app, call, signIn } = startPlatform()
  const { accessToken } = await signIn(worker)
  const profile = async () =>
    (await call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, accessToken)).data
  const rename = async (name: string) =>
    (await call('POST authApi/user/updateUser', { name, id: '1' }, accessToken)).code
  const upload = async (file: File) => {
    const body = new FormData()
    body.append('file', file)
    const headers = { Authorization: `Bearer ${accessToken}` }
    const reply = await app.request('/platform/user/authApi/user/updateUserHead', {
      method: 'POST',
      body,
      headers,
    })
    return ((await reply.json()) as { code: number }).code
  }

  expect([await rename(' '), await rename('字'.repeat(31)), await rename(' 王建军 ')]).toEqual([
    400, 400, 200,
  ])
  expect(await upload(new File(['<script>'], 'a.html', { type: 'text/html' }))).toBe(400)
  expect(await profile()).toMatchObject({ id: '3', name: '王建军', head: null })

  expect(await upload(new File(['picture'], 'a.png', { type: 'image/png' }))).toBe(200)
  const picture = await app.request((await profile()).head)
  expect([picture.headers.get('Content-Type'), await picture.text()]).toEqual(['image/png', 'picture'])
})
