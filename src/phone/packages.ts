import { keepFile } from './files'
import { fetchContent } from './network'
import { isInstalled } from './system'

/** Told how much of a package is there, in per cent. */
type Tell = (percent: number) => void

/**
 * Fetches an installation package, and gives what hands it to the phone's installer. A browser keeps it among its downloads,
 * where the user opens it.
 */
export async function downloadPackage(address: string, tell: Tell) {
  const { href, origin, protocol } = new URL(address, location.href)
  if (!address || (protocol !== 'https:' && origin !== location.origin))
    throw new Error(`No safe address of a package: ${address}`)
  if (isInstalled) return downloadInstalled(href, tell)
  const content = await fetchContent(href, (loaded, length) => tell(toPercent(loaded, length)))
  const file = new File([content], 'Quorrin.apk')
  return async () => keepFile(file)
}

async function downloadInstalled(url: string, tell: Tell) {
  const [{ FileTransfer }, { Directory, Filesystem }, { FileOpener }] = await Promise.all([
    import('@capacitor/file-transfer'),
    import('@capacitor/filesystem'),
    import('@capacitor-community/file-opener'),
  ])
  const { uri } = await Filesystem.getUri({ directory: Directory.Cache, path: 'Quorrin.apk' })
  const listener = await FileTransfer.addListener('progress', ({ bytes, contentLength }) =>
    tell(toPercent(bytes, contentLength)),
  )
  try {
    await FileTransfer.downloadFile({ url, path: uri, progress: true })
  } finally {
    void listener.remove()
  }
  const contentType = 'application/vnd.android.package-archive'
  return () => FileOpener.open({ filePath: uri, contentType })
}

/** Not every server tells the length. */
const toPercent = (loaded: number, length: number) =>
  length ? Math.min(100, Math.floor((loaded / length) * 100)) : 0
