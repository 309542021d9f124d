import { FileOpener } from '@capacitor-community/file-opener'
import { Media } from '@capacitor-community/media'
import { FileTransfer } from '@capacitor/file-transfer'
import { Directory, Filesystem } from '@capacitor/filesystem'
import { handOver } from './share'
import { isIos } from './system'

/** A file in the app's cache, where other apps may read it. */
export interface StoredFile {
  uri: string
  type: string
}

const directory = Directory.Cache

async function store(file: File | StoredFile): Promise<StoredFile> {
  if ('uri' in file) return file
  const data = await toBase64(file)
  const { uri } = await Filesystem.writeFile({ path: file.name, data, directory })
  return { uri, type: file.type }
}

/** Lets the phone load a video itself: a long one would end the app on its way through the web view. */
export async function loadVideo(url: string): Promise<StoredFile> {
  const extension = /\.\w+$/.exec(new URL(url).pathname)?.[0] ?? '.mp4'
  const { uri } = await Filesystem.getUri({ path: `Quorrin${extension}`, directory })
  await FileTransfer.downloadFile({ url, path: uri })
  return { uri, type: 'video/*' }
}

/** Shows a document in the phone's viewer. Where the phone has none for its kind, the user chooses an app. */
export async function openStored(file: File) {
  const { uri } = await store(file)
  await FileOpener.open({ filePath: uri }).catch(() => handOver({ files: [uri] }))
}

export const shareStored = async (file: File | StoredFile) => handOver({ files: [(await store(file)).uri] })

/** False when the album doesn't take it, as the user may refuse it. */
export async function saveStored(file: File | StoredFile) {
  const { uri, type } = await store(file)
  const save = (albumIdentifier?: string) =>
    type.startsWith('video/')
      ? Media.saveVideo({ path: uri, albumIdentifier })
      : Media.savePhoto({ path: uri, albumIdentifier })
  try {
    if (isIos) await save()
    else await saveOnAndroid(save)
    return true
  } catch {
    return false
  }
}

/** The phone's own folder of pictures outlives the app. Before Android 11 an app may write only into one of its own. */
async function saveOnAndroid(save: (album: string) => Promise<unknown>) {
  const { path } = await Media.getAlbumsPath()
  await save(path.replace(/Android\/.*/, 'Pictures')).catch(() => save(path))
}

const toBase64 = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.addEventListener('load', () => resolve((reader.result as string).split(',')[1]!))
    reader.addEventListener('error', () => reject(reader.error))
    reader.readAsDataURL(content)
  })
