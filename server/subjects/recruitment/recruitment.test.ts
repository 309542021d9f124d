import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { RecruitPost } from '@/features/recruitment/records'
import { daysFromNow } from '../../core/dates'
import { startPlatform } from '../../testClient'

const worker = '13800000003'

test('a post can be answered until the end of its last day, and tells how the user stands to it', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const [post] = store.recruitPosts.list()
  for (const { id } of store.recruitRegistrations.list()) store.recruitRegistrations.remove(id)
  const register = (userId: string) =>
    store.recruitRegistrations.add({ postId: post!.id, userId, isAdmitted: false })
  const listed = async (reCruitStatus: string | null) => {
    const path = 'POST api/Recruit/RecruitPrjList'
    const { data } = await call<PageResult<RecruitPost>>(path, { reCruitStatus, pageSize: 99 }, accessToken)
    return data.items.find(({ dispatchId }) => dispatchId === post!.id)
  }

  post!.deadline = daysFromNow(0, '00:00:00')
  register('4')
  expect(await listed('1')).toMatchObject({ regCount: 1, registerStatus: 0 })
  const registration = register('3')
  expect(await listed('1')).toMatchObject({ regCount: 2, registerStatus: 1 })
  registration.isAdmitted = true
  expect(await listed('1')).toMatchObject({ registerStatus: 2 })

  post!.deadline = daysFromNow(-1, '00:00:00')
  expect([await listed('1'), (await listed('0'))?.id, (await listed(null))?.id]).toEqual([
    undefined,
    post!.id,
    post!.id,
  ])
})
