import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { PersonalAddress } from '@/features/personal-file/records'
import { startPlatform } from '../../testClient'

const [manager, worker] = ['13800000001', '13800000003']

function start(phone: string) {
  const platform = startPlatform()
  const userIdOf = (owner: string) => platform.store.users.find({ phone: owner })!.id
  return {
    ...platform,
    userIdOf,
    post: <Data>(path: string, fields: object) =>
      platform.callAs<Data>(phone, `POST PROC api/${path}`, fields),
    detail: <Data>(entity: string, id: string) =>
      platform.callAs<Data>(phone, `GET PROC api/${entity}/detail`, { id }),
  }
}

test('of others only some kinds can be read, and nothing can be changed', async () => {
  const { store, userIdOf, post, detail } = start(manager)
  const userId = userIdOf(worker)
  const ownersOf = async (entity: string) =>
    (await post<PageResult<{ userId: string }>>(`${entity}/page`, { userId })).data.items.map(
      (row) => row.userId,
    )
  expect(await ownersOf('qel_Hr_Projects')).toContain(userId)
  expect(await ownersOf('qel_Hr_Education')).not.toContain(userId)

  const [school] = store.personalRecords.qel_Hr_Education.list({ userId })
  const { id } = school!
  expect(await detail('qel_Hr_Education', id)).toMatchObject({ code: 400 })
  expect(await post('qel_Hr_Education/update', { id, school: '别的学校' })).toMatchObject({ code: 400 })
  expect(await post('qel_Hr_Education/delete', { id })).toMatchObject({ code: 400 })
  expect(store.personalRecords.qel_Hr_Education.get(id)).toEqual(school)
  await post('qel_Hr_Education/add', { school: '新学校', userId })
  expect(store.personalRecords.qel_Hr_Education.find({ school: '新学校' })).toMatchObject({
    userId: userIdOf(manager),
  })
})

test('a new default address takes the place of the last one, and its regions come back as one text', async () => {
  const { store, userIdOf, post, detail } = start(worker)
  const userId = userIdOf(worker)
  const fields = { siteType: '其他', phone: '05804471208', region: [330000, 330900, 330902], isDefault: 1 }
  const { data } = await post<{ id: string }>('qel_Hr_Addresses/add', fields)
  const added = await detail<PersonalAddress>('qel_Hr_Addresses', data.id)
  expect(added.data).toMatchObject({ phone: '05804471208', region: '330000;330900;330902' })
  const defaults = store.personalRecords.qel_Hr_Addresses.list({ userId, isDefault: 1 })
  expect(defaults.map(({ id }) => id)).toEqual([data.id])
})

test('of several bank cards, the last one that was made the default is the only one', async () => {
  const { store, userIdOf, post } = start(worker)
  const cards = () => store.personalRecords.qel_Hr_PaymentAccounts.list({ userId: userIdOf(worker) })
  const other = cards().find(({ defaultBank }) => defaultBank === 2)!
  await post('qel_Hr_PaymentAccounts/update', { id: other.id, defaultBank: 1 })
  expect(cards().filter(({ defaultBank }) => defaultBank === 1)).toEqual([other])
})
