import type { Ref } from 'vue'
import { usePhotoUpload } from '@/components/photos/usePhotoUpload'
import { appConfig } from '@/core/config'
import type { TaskAttachment } from '../records'
import { isPdf } from './attachedFiles'
import type { AttachedFiles } from './attachedFiles'

/** Tasks and work reports keep their files apart. */
type Subject = 'worktime' | 'workreport'

/** Adds files to a record that is being written: they go to the server at once, and belong to the record once that is saved. */
export function useAttachedFiles(files: Ref<AttachedFiles>, subject: Subject) {
  const change = (changed: Partial<AttachedFiles>) => (files.value = { ...files.value, ...changed })

  const upload = usePhotoUpload<string>({
    method: `api/${subject}/attach`,
    baseURL: 'PROC',
    isSingle: true,
    field: () => 'file',
    // One that got no answer belongs to nothing.
    hasArrived: async () => false,
    onUploaded: (id, [file]) =>
      change({
        attachments: [...files.value.attachments, { id, name: file!.name }],
        attachmentIds: [...files.value.attachmentIds, id],
      }),
  })

  const remove = (removed: string) =>
    change({
      attachments: files.value.attachments.filter(({ id }) => id !== removed),
      removedAttachIds: [...files.value.removedAttachIds, removed],
    })

  return { upload, remove }
}

/** The address ends in the name, as that tells the kind of the file. Some documents have none in their names. */
export function attachmentAddress(file: TaskAttachment, subject: Subject) {
  const name = isPdf(file) && !isPdf({ ...file, extension: '' }) ? `${file.name}.pdf` : file.name
  return `${appConfig.BASE_PROC}api/${subject}/attach/${file.id}?name=${encodeURIComponent(name)}`
}
