/*
 * Keeps the photos that users upload for a rent and lets them delete their own. A photo is tied to
 * its rent by businessId, and areaRents reads and removes photos through the two helpers here.
 */
import type { FileRecord } from '@/core/records'
import { keepFile } from '../../core/files'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { Rent } from './tables'

export const rentPhotos: Calls = ({ on, store }) => {
  on<{ businessId?: string }>(
    'POST PROC api/SmartFactoryCommon/UploadFiles',
    async ({ body: { businessId }, files, user }): Promise<FileRecord[]> => {
      if (!businessId || !files.length) throw new Refusal('请选择照片')
      // All types are checked before the first file is kept, so a mixed upload leaves nothing
      // behind.
      if (files.some(({ type }) => !type.startsWith('image/'))) throw new Refusal('只能上传照片')
      const kept = await Promise.all(files.map((file) => keepFile(store, file)))
      for (const { id, filePath } of kept)
        store.rentPhotos.put({ id, businessId, filePath, createBy: user.id })
      return kept
    },
  )

  on<{ id: string }>('POST api/SmartFactoryCommon/DeleteFiles', ({ body, user }) => {
    const { id, createBy } = store.rentPhotos.get(body.id)
    if (createBy !== user.id) throw new Refusal('只能删除自己上传的照片')
    removePhoto(store, id)
  })
}

/**
 * Matches the creator too: a photo that somebody else uploaded under the rent's id is not counted
 * as its own.
 */
export const photosOf = (store: Store, { id: businessId, createBy }: Pick<Rent, 'id' | 'createBy'>) =>
  store.rentPhotos.list({ businessId, createBy })

/**
 * The photo's row and its file share one id.
 */
export function removePhoto(store: Store, id: string) {
  store.rentPhotos.remove(id)
  store.files.remove(id)
}
