/*
 * Checks, through calls to a running platform, what users see of their messages, recruitment
 * posts, money, pending approvals and profile. Each test starts its own platform and signs in
 * before it calls. Where counts or sums are compared, the rows already in the store are removed
 * first, so that only those added by the test count. Several tests add rows of other people or
 * name another account, to show that the answer depends on who is signed in.
 */
import { expect, test } from 'vitest'
import type { PageResult, UserInfo } from '@/core/records'
import type { MessageCategory } from '@/features/messages/records'
import type { RecruitPost } from '@/features/recruitment/records'
import type { UserBalance } from '@/features/wallet/records'
import { daysFromNow } from '../core/dates'
import { startPlatform } from '../testClient'

/**
 * In the store these two are the users '1' and '3', the ids that tests below write out.
 */
const [manager, worker] = ['13800000001', '13800000003']

test('messages come as one line for each kind and project, the newest first', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const { id: userId, corpId } = store.users.find({ phone: worker })!
  const { prjInfoId: prjId, prjName, prjCode } = store.projects.list()[0]!
  // Messages that are already there would change the counts and could be newer than those added
  // below.
  for (const { id } of store.messages.list()) store.messages.remove(id)

  const message = { userId, corpId, noticeCategory: 2, noticeTitle: '', readed: 0 as const, prjId }
  // The newest message is added before the older one, so the line shows '后来' only if it is picked
  // by time and not by the order of adding.
  store.messages.add({ ...message, noticeContent: '后来', noticeTime: daysFromNow(-1) })
  store.messages.add({ ...message, noticeContent: '先前', noticeTime: daysFromNow(-3) })
  // A message that was read doesn't count: three belong to this project and kind, but the expected
  // count is 2.
  store.messages.add({ ...message, noticeContent: '读过', noticeTime: daysFromNow(-2), readed: 1 })
  // The newest of the user's messages has another kind and no project, so it makes a line of its
  // own, comes first and has null as its project name.
  store.messages.add({
    ...message,
    noticeContent: '通知',
    noticeTime: daysFromNow(0),
    noticeCategory: 4,
    prjId: '',
  })
  // This message and the next are as new as the notice, yet neither may show: one is for another
  // user, the other for another company.
  store.messages.add({ ...message, noticeContent: '他人', noticeTime: daysFromNow(0), userId: '1' })
  store.messages.add({ ...message, noticeContent: '别的企业', noticeTime: daysFromNow(0), corpId: '2' })

  const query = { companyName: '东港船舶工程有限公司' }
  const { data } = await call<MessageCategory[]>('GET api/Inform/GetNewMessage', query, accessToken)
  expect(data).toMatchObject([
    { type: 4, title: '系统通知', content: '通知', prjName: null, count: 1 },
    { type: 2, title: '工作动态', content: '后来', prjName, prjId, bussinessID: prjCode, count: 2 },
  ])
})

test('a post can be answered until the end of its last day, and tells how the user stands to it', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const [post] = store.recruitPosts.list()
  for (const { id } of store.recruitRegistrations.list()) store.recruitRegistrations.remove(id)
  const register = (userId: string) =>
    store.recruitRegistrations.add({ postId: post!.id, userId, isAdmitted: false })
  // Gives the post as the list shows it, or undefined if the list leaves it out. The large page
  // keeps paging from hiding it.
  const listed = async (reCruitStatus: string | null) => {
    const path = 'POST api/Recruit/RecruitPrjList'
    const { data } = await call<PageResult<RecruitPost>>(path, { reCruitStatus, pageSize: 99 }, accessToken)
    return data.items.find(({ dispatchId }) => dispatchId === post!.id)
  }

  // The deadline is the very start of today and so has already passed as a moment, but the post
  // must still be listed under '1'.
  post!.deadline = daysFromNow(0, '00:00:00')
  // Somebody else's registration raises the count but leaves the worker's own status at 0. The
  // worker's own then makes it 1, and being admitted 2.
  register('4')
  expect(await listed('1')).toMatchObject({ regCount: 1, registerStatus: 0 })
  const registration = register('3')
  expect(await listed('1')).toMatchObject({ regCount: 2, registerStatus: 1 })
  // Set on the object that add returned, which works only as long as the store keeps that same
  // object.
  registration.isAdmitted = true
  expect(await listed('1')).toMatchObject({ registerStatus: 2 })

  // With yesterday as the last day, the post leaves the list for '1' but stays in those for '0'
  // and null.
  post!.deadline = daysFromNow(-1, '00:00:00')
  expect([await listed('1'), (await listed('0'))?.id, (await listed(null))?.id]).toEqual([
    undefined,
    post!.id,
    post!.id,
  ])
})

test('an account shows its own money, whoever is named', async () => {
  const { call, signIn, store } = startPlatform()
  const { accessToken } = await signIn(worker)
  const { id: userId } = store.users.find({ phone: worker })!
  for (const { id } of store.balanceEntries.list({ userId })) store.balanceEntries.remove(id)
  // The sum is 100.3. In floating point 0.1 + 0.2 gives 0.30000000000000004, while the expected
  // amounts are compared exactly.
  for (const changeMoney of [0.1, 0.2, 100]) store.balanceEntries.add({ userId, changeMoney })
  for (const { id } of store.withdrawals.list({ userId })) store.withdrawals.remove(id)
  // This withdrawal takes up the whole balance: it appears as approvalMoney and leaves 100.3 -
  // 100.3 = 0 as realBalance. The next one, with status 2, changes none of the amounts.
  store.withdrawals.add({ userId, changeMoney: 100.3, approverStatus: 3 })
  store.withdrawals.add({ userId, changeMoney: 50, approverStatus: 2 })

  // The path names account 1, but the money expected is that of the worker who is signed in.
  const { result } = await call<UserBalance>('GET PROC api/user_Balance/accountInfo/1', {}, accessToken)
  expect(result).toEqual({ balance: 100.3, realBalance: 0, approvalMoney: 100.3 })
})

test('what waits for a decision counts for who decides', async () => {
  const { call, signIn, store } = startPlatform()
  const [managers, workers] = [await signIn(manager), await signIn(worker)]
  const count = async ({ accessToken }: { accessToken: string }) =>
    (await call('POST api/WorkFlowInstance/GetBacklogStatus', { type: 1 }, accessToken)).data
  for (const { id } of store.approvals.list()) store.approvals.remove(id)
  const approvers = [
    { type: 'approver' as const, title: '', approverResults: [{ userId: '1', userName: '' }] },
  ]
  const approval = { title: '请假申请', userId: '3', approvers }
  // The two approvals differ only in applyStatus, and just one of them counts for the approver.
  // The applicant, user '3', has nothing to decide.
  store.approvals.add({ ...approval, applyStatus: 0 })
  store.approvals.add({ ...approval, applyStatus: 1 })
  expect([await count(managers), await count(workers)]).toEqual([1, 0])
})

test('users change their name and picture', async () => {
  const { app, call, signIn } = startPlatform()
  const { accessToken } = await signIn(worker)
  const profile = async () =>
    (await call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, accessToken)).data
  // The id of another user is sent along. The profile read later shows that the signed-in user '3'
  // was renamed instead.
  const rename = async (name: string) =>
    (await call('POST authApi/user/updateUser', { name, id: '1' }, accessToken)).code
  const upload = async (file: File) => {
    const body = new FormData()
    body.append('file', file)
    // No Content-Type is set, because the request derives it from the form, together with the
    // boundary between its parts.
    const headers = { Authorization: `Bearer ${accessToken}` }
    const reply = await app.request('/platform/user/authApi/user/updateUserHead', {
      method: 'POST',
      body,
      headers,
    })
    return ((await reply.json()) as { code: number }).code
  }

  // A name of spaces only and one of 31 characters are refused; the last one is accepted and loses
  // its outer spaces.
  expect([await rename(' '), await rename('字'.repeat(31)), await rename(' 王建军 ')]).toEqual([
    400, 400, 200,
  ])
  expect(await upload(new File(['<script>'], 'a.html', { type: 'text/html' }))).toBe(400)
  // Read before the valid upload, so that head being null proves that the refused file left no
  // trace.
  expect(await profile()).toMatchObject({ id: '3', name: '王建军', head: null })

  expect(await upload(new File(['picture'], 'a.png', { type: 'image/png' }))).toBe(200)
  const picture = await app.request((await profile()).head)
  expect([picture.headers.get('Content-Type'), await picture.text()]).toEqual(['image/png', 'picture'])
})
