import { fileUrl, pickFiles } from '@/phone/files'
import { toJpeg } from '@/phone/jpeg'
import { ask, hideLoading, showLoading, showToast } from '@/phone/notices'
import { currentPage, keepPage } from '@/phone/pages'
import { DeviceFailure } from './deviceFailure'
import { permissionCheck } from './permission'
import { acceptsCamera } from './shell'

export interface MediaFile {
  /** The file to upload. It ends in the file's name. */
  path: string
  /** The file as the camera or the album gave it. */
  original: string
  name: string
}

/** The entries of `UrClap` are such choices. */
interface MediaChoice {
  /** Takes a photo or a video; without it, the user chooses from the album. */
  camera?: boolean
  type?: 'image' | 'video' | 'none'
  /** The most files that the album gives. */
  maximum?: number
}

const largest = 2 * 1024 * 1024

/** Photos and videos, ready to be uploaded. */
export async function chooseMedia({ camera = false, type = 'none', maximum = 9 }: MediaChoice = {}) {
  // A message may open another one while the user chooses.
  const page = currentPage()!
  if (camera) {
    if (!(await acceptsCamera())) throw new DeviceFailure()
    await permissionCheck({ camera: type !== 'image' })
  }
  const kinds = type !== 'none' ? [type] : camera ? ['video'] : ['image', 'video']
  const accept = kinds.map((kind) => `${kind}/*`).join()
  const files = await pickFiles({ accept, camera, multiple: !camera && maximum > 1 })
  if (!files.length) throw new DeviceFailure()
  const tooMany = `最多选择${maximum}个文件，您选择了${files.length}个，是否只使用前${maximum}个？`
  if (files.length > maximum && !(await ask(tooMany))) throw new DeviceFailure()

  showLoading('压缩中····')
  const media: MediaFile[] = []
  // Who left or saved now would do so without them.
  await keepPage(page, async () => {
    for (const file of files.slice(0, maximum)) {
      const original = fileUrl(file)
      const upload = await compressFile(file)
      media.push({ path: upload === file ? original : fileUrl(upload), original, name: file.name })
    }
  })
  hideLoading()
  return media
}

/** Small photos stay as they are. What can't be made smaller is uploaded as it is. */
async function compressFile(file: File) {
  const isJpeg = file.type === 'image/jpeg'
  if (!file.type.startsWith('image/') || (isJpeg && file.size <= largest)) return file
  const jpeg = await toJpeg(file, largest)
  if (!jpeg) showToast('照片未能压缩，将上传原图')
  return jpeg ?? file
}
