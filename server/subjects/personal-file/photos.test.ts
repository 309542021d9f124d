import { expect, test } from 'vitest'
import type { PageResult } from '@/core/records'
import type { Certificate, Profile, RecordPhoto } from '@/features/personal-file/records'
import { startPlatform } from '../../testClient'

const [manager, worker, newcomer] = ['13800000001', '13800000003', '13800000005']

function start(phone: string) {
  const platform = startPlatform()
  const idOf = (owner: string) => platform.store.users.find({ phone: owner })!.id
  return {
    ...platform,
    idOf,
    certificateOf: (owner: string) =>
      platform.store.personalRecords.qel_Hr_Certificates.find({ userId: idOf(owner) })!,
    post: <Data>(path: string, fields: object = {}) =>
      platform.callAs<Data>(phone, `POST PROC api/${path}`, fields),
    upload: <Data>(path: string, fields: object = {}) =>
      platform.callAs<Data>(phone, `POST PROC api/sysFile/${path}`, {
        ...fields,
        file: new File(['photo'], '证书.jpg', { type: 'image/jpeg' }),
      }),
  }
}

test('photos belong to a record of their user, and go with it', async () => {
  const { store, certificateOf, post, upload } = start(worker)
  const owner = { CommonBusName: 'qel_Hr_Certificates', CommonId: certificateOf(worker).id }
  const { data } = await upload<RecordPhoto[]>('uploadFiles', owner)
  const { items } = (await post<PageResult<Certificate>>('qel_Hr_Certificates/page')).data
  const images = items.find(({ id }) => id === owner.CommonId)!.images!
  expect(images.at(-1)).toMatchObject({ id: data[0]!.id, filePath: data[0]!.filePath })

  await post('qel_Hr_Certificates/delete', { id: owner.CommonId })
  for (const { id } of images) expect(store.files.find({ id })).toBeUndefined()
})

test("a worker's certificates can be seen by others, but nothing of them be changed", async () => {
  const { store, idOf, certificateOf, post, upload } = start(manager)
  const { items } = (
    await post<PageResult<Certificate>>('qel_Hr_Certificates/page', { userId: idOf(worker) })
  ).data
  const [photo] = items[0]!.images!
  const before = store.recordPhotos.list()
  const owner = { CommonBusName: 'qel_Hr_Certificates', CommonId: certificateOf(worker).id }
  expect(await upload('uploadFiles', owner)).toMatchObject({ code: 400 })
  expect(await post('qel_Hr_CommonAttachment/delete', { id: photo!.id })).toMatchObject({ code: 400 })
  expect(await post('qel_Hr_Profile/update', { idFront: photo!.id })).toMatchObject({ code: 400 })
  expect(store.recordPhotos.list()).toEqual(before)
})

test('a user has one profile, whose photos take the place of the last ones', async () => {
  const { store, idOf, post, upload } = start(newcomer)
  const readProfile = async () => (await post<Profile | null>('qel_Hr_Profile/getProfile')).data
  expect(await readProfile()).toBeNull()

  const photos = [await upload<RecordPhoto>('uploadFile'), await upload<RecordPhoto>('uploadFile')]
  const [first, second] = photos.map(({ data }) => data.id)
  await post('qel_Hr_Profile/add', { userName: '孙丽', sex: '2', idFront: first, idReverseSide: '' })
  await post('qel_Hr_Profile/add', { userName: '孙丽丽', idFront: second })
  expect(store.profiles.list({ userId: idOf(newcomer) })).toHaveLength(1)
  const profile = await readProfile()
  expect(profile).toMatchObject({ userName: '孙丽丽', sex: 2, idFront: second, idReverseSide: null })
  const owner = { commonBusName: 'qel_Hr_Profile', commonId: profile!.id }
  const { items } = (await post<{ items: RecordPhoto[] }>('qel_Hr_CommonAttachment/page', owner)).data
  expect(items.map(({ id, commonType }) => [id, commonType])).toEqual([[second, '1']])
  expect(store.files.find({ id: first })).toBeUndefined()
})
