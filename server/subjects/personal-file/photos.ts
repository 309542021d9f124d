/*
 * Stores uploaded photos and ties them to the record of a paper, then lists and deletes them for
 * their owner. Both upload calls end in `keepPhotos`, which keeps the files first and then writes
 * one `recordPhotos` row per file. A photo uploaded without an owner stays unattached until the
 * profile is saved. The row and its file share one id, which `removePhotos` relies on.
 */
import type { RecordEntity, RecordPhoto } from '@/features/personal-file/records'
import { keepFile } from '../../core/files'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls, UserCall } from '../../core/subject'
import type { OwnPhoto } from './tables'

type PhotoOwner = Pick<OwnPhoto, 'commonBusName' | 'commonId'>

interface Upload extends PhotoOwner {
  /** The texts to print on photos, as JSON. */
  textList?: string
}

/** The records of papers: they have photos. */
export const paperKinds: RecordEntity[] = ['qel_Hr_Certificates', 'qel_Hr_Insurance', 'qel_Hr_MedicalReports']

export const photoCalls: Calls = ({ on, store }) => {
  // The owner is always `{}` here, even if the body names a record.
  on<Upload>('POST PROC api/sysFile/uploadFile', async (call) => (await keepPhotos(call, {}))[0])

  on<Upload>('POST PROC api/sysFile/uploadFiles', (call) => {
    const { commonBusName, commonId = '' } = call.body
    if (!commonBusName) return keepPhotos(call, {})
    const kind = paperKinds.find((entity) => entity === commonBusName)
    // `commonBusName` comes from the request, so it may index `personalRecords` only after it was
    // found in `paperKinds`.
    if (!kind || store.personalRecords[kind].get(commonId).userId !== call.user.id)
      throw new Refusal('没有权限')
    return keepPhotos(call, { commonBusName, commonId })
  })

  async function keepPhotos({ body, files, user }: UserCall<Upload>, owner: PhotoOwner) {
    if (!files.length) throw new Refusal('请选择文件')
    const textList = JSON.parse(body.textList ?? '[]') as string[]
    const kept = await Promise.all(files.map((file) => keepFile(store, file, textList)))
    // `userId` is spread last, so it is the caller's whatever `file` or `owner` hold.
    for (const file of kept) store.recordPhotos.put({ ...file, ...owner, userId: user.id })
    return kept
  }

  on<PhotoOwner>('POST PROC api/qel_Hr_CommonAttachment/page', ({ body, user }) => {
    const { commonBusName, commonId } = body
    // The `userId` in the filter leaves out other users' photos of the same record.
    return { items: store.recordPhotos.list({ commonBusName, commonId, userId: user.id }) }
  })

  on<{ id: string }>('POST PROC api/qel_Hr_CommonAttachment/delete', ({ body: { id }, user }) => {
    if (store.recordPhotos.get(id).userId !== user.id) throw new Refusal('没有权限')
    removePhotos(store, { id })
  })
}

export const photosOf = (store: Store, commonBusName: RecordEntity, commonId: string): RecordPhoto[] =>
  store.recordPhotos.list({ commonId, commonBusName })

export function removePhotos(store: Store, which: Partial<OwnPhoto>) {
  for (const { id } of store.recordPhotos.list(which)) {
    store.recordPhotos.remove(id)
    store.files.remove(id)
  }
}
