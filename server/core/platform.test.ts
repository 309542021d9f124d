/*
 * Sends requests through a whole platform to check the rules around every call: how fields are
 * read, how failures are told, and that bad input leaves no trace in the records. Small calls
 * added with `onPublic` show these rules apart from the app's own subjects. Paging, push messages
 * and the levels of regions are checked as well.
 */
import { expect, test, vi } from 'vitest'
import type { PageResult } from '@/core/records'
import { paged, Refusal } from './subject'
import { startPlatform } from '../testClient'

const manager = '13800000001'

test('top-level keys are lowered, whichever way they travel', async () => {
  const { app, onPublic } = startPlatform()
  onPublic('POST echo/:code', ({ body, files }) => ({ ...body, files: files.map(({ name }) => name) }))
  const send = async (body: string | FormData) => {
    const reply = await app.request('/platform/api/echo/A002?PageNo=2', { method: 'POST', body })
    return (await reply.json()) as unknown
  }

  // `DataName` stands inside a row and keeps its capital. `pageNo` comes from the query and stays
  // a text; `code` comes from the path.
  const json = { code: 'A002', pageNo: '2', prjInfoId: '7', rows: [{ DataName: 'x' }], files: [] }
  expect(await send('{"PrjInfoId":"7","rows":[{"DataName":"x"}]}')).toMatchObject({
    code: 200,
    data: json,
    result: json,
  })

  const form = new FormData()
  form.append('AttType', '8')
  form.append('file', new File(['1'], 'a.png'))
  form.append('file', new File(['2'], 'b.png'))
  expect(await send(form)).toMatchObject({ data: { attType: '8', pageNo: '2', files: ['a.png', 'b.png'] } })
})

test('what goes wrong is told in the body', async () => {
  // Keeps expected errors out of the terminal and records them: only the unknown path is printed,
  // since a refusal is answered without a trace there.
  const terminal = vi.spyOn(console, 'error').mockReturnValue()
  const { app, call, onPublic } = startPlatform()
  onPublic('GET refused', () => {
    throw new Refusal('没有权限', { errorCode: 'P0042' })
  })

  expect(await call('GET refused')).toMatchObject({ code: 400, message: '没有权限', errorCode: 'P0042' })
  expect(await call('GET api/Unknown/Path')).toMatchObject({
    code: 404,
    message: expect.stringContaining('api/Unknown/Path'),
  })
  expect(await call('POST USER authApi/auth/GetUserInfo')).toMatchObject({ code: 401 })
  expect(terminal).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('api/Unknown/Path'))
  // The JSON breaks off, so reading it is refused before the call itself runs.
  const broken = await app.request('/platform/user/authApi/auth/GetAppAuthCode', {
    method: 'POST',
    body: '{"Phone":',
  })
  expect(await broken.json()).toMatchObject({ code: 400 })
})

test('wrong types and amounts are refused at the door', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const { call, onPublic, store } = startPlatform()
  // Writes first and trips afterwards: none of the wrong values has a `trim`, which throws a
  // `TypeError`. The name must then be the old one again.
  onPublic<{ name: string }>('POST rename', ({ body }) => {
    store.users.change('1', { name: '半' })
    store.users.change('1', { name: body.name.trim() })
  })
  const { name } = store.users.get('1')
  for (const wrong of [7, null, {}, ['甲']])
    expect(await call('POST rename', { name: wrong })).toMatchObject({ code: 400, message: '参数错误' })
  expect(store.users.get('1').name).toBe(name)

  for (const money of [-1, '-0.01', 'Infinity'])
    expect(await call('POST rename', { name, rows: [{ money }] })).toMatchObject({ message: '金额不正确' })
  // An empty text and null count as 0, and a price with its unit is not a number, so neither
  // comparison refuses it.
  for (const money of [0, '12.5', '', null, '420元/桶'])
    expect(await call('POST rename', { name, rows: [{ money }] })).toMatchObject({ code: 200 })
})

// Numbers from a query come as texts, hence the `'3'`. With 7 to a page, 21 rows fill three pages
// exactly and no fourth is announced; a page past the end is empty but keeps the totals.
test.each([
  { query: {}, items: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10], more: true, pages: 3 },
  { query: { pageNo: '3' as unknown as number, pageSize: 10 }, items: [21], more: false, pages: 3 },
  { query: { page: 3, pageSize: 7 }, items: [15, 16, 17, 18, 19, 20, 21], more: false, pages: 3 },
  { query: { pageNo: 9 }, items: [], more: false, pages: 3 },
])('a page of 21 rows: $query', ({ query, items, more, pages }) => {
  const rows = Array.from({ length: 21 }, (_, index) => index + 1)
  const page: PageResult<number> = paged(rows, query)
  expect(page).toEqual({
    items,
    hasNextPage: more,
    hasNextPages: more,
    total: 21,
    totalCount: 21,
    totalPages: pages,
  })
})

test('a push message reaches the phones of its user, until the user logs out', async () => {
  const { app, call, push, signIn, store } = startPlatform()
  const { accessToken } = await signIn(manager)
  await call('GET authApi/user/BindCid', { cid: 'phone-1' }, accessToken)
  const stream = (await app.request('/outside/push?cid=phone-1'))
    .body!.pipeThrough(new TextDecoderStream())
    .getReader()
  const user = store.users.find({ phone: manager })!

  // Goes to a user who has not bound this phone. If it were delivered, the first read would show
  // it instead of the message after it.
  push(store.users.find({ phone: '13800000002' })!.id, { url: '/pages/others' })
  push(user.id, { url: '/pages/subItem/parent', query: { prId: 1 } })
  expect((await stream.read()).value).toBe(
    'data: {"payload":{"url":"/pages/subItem/parent","query":{"prId":1}}}\n\n',
  )

  await call('POST USER authApi/auth/LoginOutPutByApp', {}, accessToken)
  push(user.id, { url: '/pages/private' })
  // Names the phone itself rather than a user, so it still arrives after the logout. Reading it
  // next shows that the private message before it was not sent.
  await app.request('/outside/push?cid=phone-1', { method: 'POST', body: '{"url":"/pages/next"}' })
  expect((await stream.read()).value).toContain('/pages/next')
  await stream.cancel()
})

test('regions are asked level by level', async () => {
  const { call, signIn } = startPlatform()
  const { accessToken } = await signIn(manager)
  // Asks for the regions right below an id, with 0 for the top level; the ids it returns lead one
  // level further down.
  const namesIn = async (id: number) => {
    const { result } = await call<{ id: number; name: string }[]>(
      'GET PROC api/sysRegion/list',
      { id },
      accessToken,
    )
    return new Map(result.map((region) => [region.name, region.id]))
  }

  const province = (await namesIn(0)).get('江苏省')!
  const city = (await namesIn(province)).get('南通市')!
  expect([...(await namesIn(city)).keys()]).toContain('启东市')
})
