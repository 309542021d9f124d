import { download, keepFile, shareFile } from './shareFile'
import { isInstalled } from './system'

/** Saves a photo or a video on the phone; false when the user decides against it. */
export async function saveToAlbum(url: string) {
  const file = await download(url)
  // A web view downloads nothing: the phone's own sheet saves the file in the album, or wherever the user wants it.
  if (isInstalled) return shareFile(file)
  keepFile(file)
  return true
}
