import { computed, reactive, shallowRef } from 'vue'
import { usePhotoUpload } from '@/components/photos/usePhotoUpload'
import { $http } from '@/core/http'
import { $store } from '@/core/store'
import { useAction } from '@/core/useAction'
import type { RecordPhoto } from '../records'
import { orSay } from './useOwnRecord'
import type { OwnRecord } from './useOwnRecord'

export type RecordPhotos = ReturnType<typeof useRecordPhotos>

/** The photos of a paper. Those of a new record wait for it on the phone; later each change is sent at once. */
export function useRecordPhotos({ entity, isNew, getId, load }: OwnRecord) {
  const { id: userId } = $store.userInfo
  const stored = shallowRef<RecordPhoto[]>([])
  const show = (record: { images?: RecordPhoto[] }) => void (stored.value = record.images ?? [])

  const upload = usePhotoUpload<RecordPhoto[]>({
    method: 'api/sysFile/uploadFiles',
    baseURL: 'PROC',
    data: () => ({ commonBusName: entity, commonId: getId(), userId }),
    waits: () => isNew,
    async hasArrived(files) {
      const { images = [] } = await load()
      const isThere = images.length >= stored.value.length + files.length
      if (isThere && !isNew) show({ images })
      return isThere
    },
    onUploaded: async (uploaded) =>
      isNew || show(await load().catch(() => ({ images: [...stored.value, ...uploaded] }))),
  })

  const removal = useAction(
    (id: string) =>
      $http.post({ method: 'api/qel_Hr_CommonAttachment/delete', data: { id, userId }, baseURL: 'PROC' }),
    { isDone: async (id) => !(await load()).images?.some((photo) => photo.id === id) },
  )
  async function remove({ id }: RecordPhoto) {
    await orSay('操作失败', removal.run(id))
    stored.value = stored.value.filter((photo) => photo.id !== id)
  }

  return reactive({
    stored,
    upload,
    count: computed(() => stored.value.length + upload.files.length),
    show,
    remove,
    /** Sends those that wait, or have failed to arrive. */
    send: async () => upload.files.length && (await upload.send()),
  })
}
