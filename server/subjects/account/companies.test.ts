/*
 * Checks the ways into a company: at once after registering, or by an application that an
 * administrator decides. Each test starts a platform of its own, drives it through its calls and
 * looks into its store where a reply would not tell enough. Refusals are recognised by the code
 * 400 in the reply.
 */
import { expect, test } from 'vitest'
import type { PageResult, TokenPair, UserInfo } from '@/core/records'
import type { JoinApplication } from '@/features/account/records'
import { startPlatform } from '../../testClient'

const manager = '13800000001'
const worker = '13800000003'

test('who registers enters the chosen company at once', async () => {
  const { call, receiveCode, store } = startPlatform()
  const phone = '13900000009'
  // The phone has to be proven with its code before it may register.
  await call('POST USER authApi/auth/GetAppAuthCode', { loginType: 0, phone, code: await receiveCode(phone) })
  const { data: first } = await call<TokenPair>('POST USER authApi/auth/RegisterByApp', {
    phone,
    name: '周敏',
  })
  const { data: found } = await call<PageResult<{ id: string; cropName: string }>>(
    'POST USER authApi/QelSysCorp/GetQelSysCorpList',
    { searchValue: '蓝海', pageNo: 1, pageSize: 10 },
  )
  const corpId = found.items[0]!.id

  // Choosing a company in the form does not make a member yet, so switching to it is still
  // refused.
  expect(await call('POST USER authApi/auth/ChangeCorpByApp', { corpId }, first.accessToken)).toMatchObject({
    code: 400,
  })
  const join = async () =>
    (await call('POST USER authApi/CorpUser/JoinCorp', { corpId }, first.accessToken)).code
  expect(await join()).toBe(200)
  // The first reply may have got lost.
  expect(await join()).toBe(200)
  // The repeated join above passes because the user has no current company until this call sets
  // it. The calls below use the new token.
  const { data: second } = await call<TokenPair>(
    'POST USER authApi/auth/ChangeCorpByApp',
    { corpId },
    first.accessToken,
  )
  const { data: user } = await call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, second.accessToken)
  expect(user.corpName).toBe('蓝海工业服务有限公司')
  // They write the daily report of that company, too.
  expect(await call('GET PROC api/workreport/template/mine', {}, second.accessToken)).toMatchObject({
    data: [{ name: '工程日报' }],
  })

  // Entering at once works for the first company only. The second join just files an application,
  // so the count of memberships stays at 1.
  const another = store.companies.find({ corpName: '东港船舶工程有限公司' })!.corpId
  await call('POST USER authApi/CorpUser/JoinCorp', { corpId: another }, second.accessToken)
  expect(store.memberships.list({ userId: user.id })).toHaveLength(1)
})

test('the first one of a company decides who follows', async () => {
  const { call, callAs, receiveCode, store } = startPlatform()
  // Needs a company without any member, because whoever enters first becomes its administrator.
  const { corpId } = store.companies.find((company) => !store.memberships.find({ corpId: company.corpId }))!
  const register = async (phone: string) => {
    const code = await receiveCode(phone)
    await call('POST USER authApi/auth/GetAppAuthCode', { loginType: 0, phone, code })
    const { data } = await call<TokenPair>('POST USER authApi/auth/RegisterByApp', { phone, name: '周敏' })
    await call('POST USER authApi/CorpUser/JoinCorp', { corpId }, data.accessToken)
    return data.accessToken
  }
  // The two must register one after the other; run side by side, either could become the
  // administrator.
  const founder = await register('13900000008')
  const second = await register('13900000009')
  const { id: userId } = store.users.find({ phone: worker })!
  // The worker did not just register, so this join files an application instead of a membership.
  await callAs(worker, 'POST USER authApi/CorpUser/JoinCorp', { corpId })
  const decision = { corpId, userId, auditType: 1 }
  // The second member may not decide. This attempt must leave the application waiting, or the
  // founder's decision below would fail.
  expect((await call('POST authApi/CorpUser/JoinCorpByApply', decision, second)).code).toBe(400)
  expect((await call('POST authApi/CorpUser/JoinCorpByApply', decision, founder)).code).toBe(200)
})

test('an application is decided by an administrator of the company, once', async () => {
  const { callAs, store } = startPlatform()
  const { corpId } = store.companies.find({ corpName: '东港船舶工程有限公司' })!
  const { id: userId } = store.users.find({ phone: worker })!
  const decide = async (auditType: number, phone: string) =>
    (await callAs(phone, 'POST authApi/CorpUser/JoinCorpByApply', { corpId, userId, auditType })).code
  const listFor = async (phone: string) =>
    (await callAs<PageResult<JoinApplication>>(phone, 'POST apiauth/CorpUserApply/GetApplyList', {})).data
      .items

  // The sent userId has no effect: the applicant is the user of the session, as the name in the
  // manager's list shows.
  await callAs(worker, 'POST USER authApi/CorpUser/JoinCorp', { corpId, userId: 'ignored' })
  expect(await callAs(worker, 'POST USER authApi/CorpUser/JoinCorp', { corpId })).toMatchObject({
    code: 400,
  })
  // This list holds applications to companies that the caller administers, so the applicant does
  // not find his own here.
  expect(await listFor(worker)).toEqual([])
  expect((await listFor(manager))[0]).toMatchObject({ name: '王建国', applyStatus: '0' })

  expect(await decide(1, worker)).toBe(400)
  expect(await decide(1, manager)).toBe(200)
  // The manager has the right to decide, so this 400 comes from the application no longer waiting.
  expect(await decide(2, manager)).toBe(400)
  expect((await listFor(manager))[0]).toMatchObject({ applyStatus: '1' })
  // Switching requires a membership, which shows that the grant created one.
  expect(await callAs(worker, 'POST USER authApi/auth/ChangeCorpByApp', { corpId })).toMatchObject({
    code: 200,
  })
})
