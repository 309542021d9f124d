import { keepFile } from './files'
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
  const file = new File([await fetchPackage(href, tell)], 'Quorrin.apk')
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

const longestPause = 60_000

async function fetchPackage(url: string, tell: Tell) {
  const stop = new AbortController()
  const stopLater = () => setTimeout(() => stop.abort(), longestPause)
  let pause = stopLater()
  try {
    const reply = await fetch(url, { signal: stop.signal })
    if (!reply.ok) throw new Error(reply.statusText)
    const length = Number(reply.headers.get('content-length'))
    let loaded = 0
    const counter = new TransformStream<Uint8Array<ArrayBuffer>, Uint8Array<ArrayBuffer>>({
      transform(part, controller) {
        clearTimeout(pause)
        pause = stopLater()
        tell(toPercent((loaded += part.length), length))
        controller.enqueue(part)
      },
    })
    return await new Response(reply.body!.pipeThrough(counter)).blob()
  } finally {
    clearTimeout(pause)
  }
}

/** Not every server tells the length. */
const toPercent = (loaded: number, length: number) =>
  length ? Math.min(100, Math.floor((loaded / length) * 100)) : 0
