/*
 * Tests sessions, the ways to log in, registration, new passwords and tied WeChat accounts through
 * the platform's calls. The clock is held still and moved by hand, so lifetimes can be checked to
 * the exact minute. Each test starts its own platform, signs in or receives a code, and then tries
 * what must work and what must be refused, often in an order where one step uses up what the next
 * one sends.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { TokenPair, UserInfo } from '@/core/records'
import { phoneOwner } from '../../outside/outside'
import { startPlatform } from '../../testClient'

const manager = '13800000001'
const worker = '13800000003'
const stranger = '13900000009'
const minutes = 60_000

// Only Date is replaced. Real timers keep running, so asynchronous work in the platform isn't held
// up.
beforeEach(() => void vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T08:00:00') }))
afterEach(() => void vi.useRealTimers())
/**
 * Differs from the real code in every case, even when that happens to be all zeros.
 */
const wrong = (code: string) => (code === '000000' ? '000001' : '000000')
const pass = (time: number) => vi.setSystemTime(Date.now() + time)

test('a session lives on by its refresh token, which counts once', async () => {
  const { call, signIn } = startPlatform({ accessTokenLife: 10 * minutes, refreshTokenLife: 60 * minutes })
  const first = await signIn(manager)
  const readUser = (token: string) => call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, token)
  const refresh = (refreshToken?: string) =>
    call<TokenPair>('POST USER authApi/auth/RefreshTokenByApp', { refreshToken }, first.accessToken)

  expect((await readUser(first.accessToken)).data).toMatchObject({
    phone: manager,
    corpName: '蓝海工业服务有限公司',
    corpUserList: [{ corpName: '东港船舶工程有限公司' }, { corpName: '蓝海工业服务有限公司' }],
  })
  // Exactly at the end of its life the access token is already refused.
  pass(10 * minutes)
  expect(await readUser(first.accessToken)).toMatchObject({ code: 401 })

  const second = (await refresh(first.refreshToken)).data
  expect(await readUser(second.accessToken)).toMatchObject({ code: 200 })
  // By now the new access token has been used, which ends the old refresh token.
  expect(await refresh(first.refreshToken)).toMatchObject({ code: 500 })
  // The text 'undefined' must count as a missing token too.
  for (const missing of [undefined, '', 'undefined'])
    expect(await refresh(missing)).toMatchObject({ code: 500 })
  // The second token was issued at minute 10, so its 60 minutes end at minute 70, which is now.
  pass(60 * minutes)
  expect(await refresh(second.refreshToken)).toMatchObject({ code: 500 })
})

test('a refresh whose reply gets lost can be repeated until the new pair is used', async () => {
  const { call, signIn } = startPlatform()
  const first = await signIn(manager)
  const refresh = (refreshToken: string) =>
    call<TokenPair>('POST USER authApi/auth/RefreshTokenByApp', { refreshToken })

  const lost = (await refresh(first.refreshToken)).data
  // Calls with the old access token are still under way.
  await call('POST USER authApi/auth/GetUserInfo', {}, first.accessToken)
  // The first token still works, since neither token of the lost pair was used. The repeat gives a
  // fresh pair and makes the lost one worthless.
  const second = (await refresh(first.refreshToken)).data
  expect(await refresh(lost.refreshToken)).toMatchObject({ code: 500 })
  // Refreshing with the second pair counts as using it, and from then on the first token is
  // refused.
  const third = (await refresh(second.refreshToken)).data
  expect(await refresh(first.refreshToken)).toMatchObject({ code: 500 })
  // The refused attempt just before must not have ended the current session.
  expect(await refresh(third.refreshToken)).toMatchObject({ code: 200 })
})

test('after the log-out neither token counts', async () => {
  const { call, signIn } = startPlatform()
  const { accessToken, refreshToken } = await signIn(manager)
  expect(await call('POST USER authApi/auth/LoginOutPutByApp', {}, accessToken)).toMatchObject({ code: 200 })
  expect(await call('POST USER authApi/auth/GetUserInfo', {}, accessToken)).toMatchObject({ code: 401 })
  expect(await call('POST USER authApi/auth/RefreshTokenByApp', { refreshToken })).toMatchObject({
    code: 500,
  })
})

test('a text message’s code counts once, for five minutes and five attempts', async () => {
  const { call, receiveCode } = startPlatform()
  const logIn = async (code: string) =>
    (await call('POST USER authApi/auth/GetAppAuthCode', { loginType: 0, phone: manager, code })).code

  const used = await receiveCode(manager)
  // The entries run in order: one wrong attempt doesn't spoil the code, the right one uses it up,
  // and the repeat is refused.
  expect([await logIn(wrong(used)), await logIn(used), await logIn(used)]).toEqual([400, 200, 400])

  const late = await receiveCode(manager)
  // Five minutes to the dot is already too late.
  pass(5 * minutes)
  expect(await logIn(late)).toBe(400)

  const guessed = await receiveCode(manager)
  // Five wrong attempts use up the code, so even the right one fails afterwards.
  for (let attempt = 0; attempt < 5; attempt++) await logIn(wrong(guessed))
  expect(await logIn(guessed)).toBe(400)
})

test.each([
  { service: 'weixin', loginType: 4 },
  { service: 'carrier', loginType: 5 },
  { service: 'apple', loginType: 6 },
])('a log-in by $service needs its proof', async ({ service, loginType }) => {
  const { app, call } = startPlatform()
  const ask = async () => {
    const reply = await app.request(`/outside/${service}`, { method: 'POST' })
    const { id, proof } = (await reply.json()) as { id: string; proof: string }
    // The id goes out as both code and phone, so the same fields serve all three log-in types.
    return { loginType, code: id, phone: id, proof }
  }
  const logIn = (fields: object) => call<TokenPair>('POST USER authApi/auth/GetAppAuthCode', fields)

  const fields = await ask()
  const { data } = await logIn(fields)
  expect((await call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, data.accessToken)).data.phone).toBe(
    worker,
  )
  // The same proof a second time is refused: it counts once.
  expect(await logIn(fields)).toMatchObject({ code: 400 })
  expect(await logIn({ ...fields, proof: undefined })).toMatchObject({ code: 400 })
  // The proof is fresh here, so the refusal comes from the other identity: a proof holds for the
  // id it was given with.
  expect(await logIn({ ...(await ask()), code: 'another', phone: manager })).toMatchObject({ code: 400 })
})

// Covers a wrong password, a phone without an account, a missing password and a log-in type that
// is no number. Plain objects inherit 'constructor', so a bare lookup by type would find something
// under that name.
test.each([
  { loginType: 1, phone: manager, password: 'wrong' },
  { loginType: 1, phone: stranger, password: 'Quorrin123' },
  { loginType: 1, phone: manager },
  { loginType: 'constructor', phone: manager },
])('refused: $loginType $phone $password', async (fields) => {
  expect(await startPlatform().call('POST USER authApi/auth/GetAppAuthCode', fields)).toMatchObject({
    code: 400,
    data: null,
  })
})

test('only the owner of a phone can register it, at once, and again until the account has a company', async () => {
  const { call, receiveCode, store } = startPlatform()
  const register = () =>
    call<TokenPair>('POST USER authApi/auth/RegisterByApp', { phone: stranger, name: '周敏' })
  const proveNumber = async () =>
    call('POST USER authApi/auth/GetAppAuthCode', {
      loginType: 0,
      phone: stranger,
      code: await receiveCode(stranger),
    })

  // Refused because nobody has shown yet that the number is theirs.
  expect(await register()).toMatchObject({ code: 400 })
  // The code is right but the number has no account. The reply is still a refusal, with its own
  // error code, and it opens the way to register.
  expect(await proveNumber()).toMatchObject({ code: 400, errorCode: 'A0010' })
  pass(10 * minutes)
  // Ten minutes later that proof of the number has lapsed, so it has to be given again below.
  expect(await register()).toMatchObject({ code: 400 })

  await proveNumber()
  await register()
  // Repeating the registration gives usable tokens again and, as the next check shows, no second
  // user.
  const { data } = await register()
  expect(store.users.list({ phone: stranger })).toHaveLength(1)
  expect(
    (await call<UserInfo>('POST USER authApi/auth/GetUserInfo', {}, data.accessToken)).data,
  ).toMatchObject({
    name: '周敏',
    corpId: null,
    corpUserList: [],
  })
  const { corpId } = store.companies.list()[0]!
  await call('POST USER authApi/CorpUser/JoinCorp', { corpId }, data.accessToken)
  // With a company the account is complete, and registering again is refused. The code of a text
  // message now simply logs in.
  expect(await register()).toMatchObject({ code: 400 })
  expect(await proveNumber()).toMatchObject({ code: 200 })
})

test('a new password needs the code of a text message and two kinds of characters, and ends other sessions', async () => {
  const { call, codeOf, signIn } = startPlatform()
  // Two sessions of the same user: this one must end with the new password, while the one that
  // sets it lives on.
  const { accessToken: elsewhere } = await signIn(worker)
  const { accessToken } = await signIn(worker)
  const ask = <Data>(path: string, fields = {}) =>
    call<Data>(`POST USER authApi/user/${path}`, fields, accessToken)
  await call('GET USER authApi/auth/GetVerificationCodeByForget', {}, accessToken)
  // The code from the text message is exchanged for another one, which is what the password call
  // accepts.
  const { data: forgetCode } = await ask<string>('checkForgetUserPasswordCode', { code: codeOf(worker) })
  const set = async (passWord: string, code = forgetCode) =>
    (await ask('forgetUserPassword', { forgetCode: code, passWord })).code

  expect(await set('geheim2026', 'guessed')).toBe(400)
  // Digits alone are one kind of character. This refusal and the one before leave the code valid,
  // or the next call could not succeed.
  expect(await set('12345678')).toBe(400)
  expect(await set('geheim2026')).toBe(200)
  // The password would do, but the code was used up by the change before.
  expect(await set('another2026')).toBe(400)
  const readUser = async (token: string) => (await call('POST USER authApi/auth/GetUserInfo', {}, token)).code
  expect([await readUser(accessToken), await readUser(elsewhere)]).toEqual([200, 401])
  const logIn = { loginType: 1, phone: worker, password: 'geheim2026' }
  expect(await call('POST USER authApi/auth/GetAppAuthCode', logIn)).toMatchObject({ code: 200 })
})

test('a WeChat account is tied to one user, who may tie it again', async () => {
  const { call, signIn, store } = startPlatform()
  const { unionId } = phoneOwner
  const bind = async (phone: string) => {
    // Puts the proof straight into the store, without asking the outside service. The phone serves
    // as its text, so each user has a separate one.
    store.proofs.put({ proof: phone, provenId: unionId, until: Date.now() + minutes })
    const { accessToken } = await signIn(phone)
    return (await call('POST USER authApi/user/bindWx', { unionId, proof: phone }, accessToken)).code
  }
  // The proof is valid, so the refusal comes from the account being tied to the worker, who may
  // then repeat the tie.
  expect(await bind(manager)).toBe(400)
  expect(await bind(worker)).toBe(200)
})
