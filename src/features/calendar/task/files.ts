import { clapItems, fileItem, pictureItems } from '@/components/clap'
import type { ClapItem } from '@/components/clap'
import { appConfig } from '@/core/config'
import type { TaskAttachment } from '../records'

export const fileSources: ClapItem[] = [
  clapItems[0]!,
  { ...pictureItems[1]!, name: '相册上传' },
  { ...fileItem, name: 'pdf', extension: 'pdf' },
]

export const isPdf = ({ name }: TaskAttachment) => name.toLowerCase().endsWith('.pdf')

/** The address ends in the name, as that tells the kind of the file. */
export const toFile = ({ id, name }: TaskAttachment) => ({
  id,
  name,
  path: `${appConfig.BASE_PROC}api/worktime/attach/${id}?name=${encodeURIComponent(name)}`,
})
