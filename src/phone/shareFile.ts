import { isInstalled } from './system'

/** Fetches a file, by default under the name in its address. */
export async function download(url: string, name?: string) {
  const reply = await fetch(url, { signal: AbortSignal.timeout(60_000) })
  if (!reply.ok) throw new Error(reply.statusText)
  const content = await reply.blob()
  return new File([content], name ?? nameOf(url, content.type), { type: content.type })
}

/** Other apps tell a file's kind by its extension. */
function nameOf(url: string, type: string) {
  const name = decodeURIComponent(new URL(url, location.href).pathname.split('/').at(-1)!)
  return name.includes('.') ? name : `${name}.${type.split('/')[1]}`
}

/** Hands a file to another app of the user's choice; false when the user chooses none. */
export async function shareFile(file: File) {
  try {
    if (isInstalled) await shareInstalled(file)
    else if (navigator.canShare?.({ files: [file] })) await navigator.share({ files: [file] })
    else keepFile(file)
    return true
  } catch (error) {
    if (/cancel|abort/i.test(String(error))) return false
    throw error
  }
}

/** Puts a file among the browser's downloads. */
export function keepFile(file: File) {
  const link = Object.assign(document.createElement('a'), {
    href: URL.createObjectURL(file),
    download: file.name,
  })
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}

async function shareInstalled(file: File) {
  const [{ Directory, Filesystem }, { Share }] = await Promise.all([
    import('@capacitor/filesystem'),
    import('@capacitor/share'),
  ])
  const { uri } = await Filesystem.writeFile({
    path: file.name,
    data: await toBase64(file),
    directory: Directory.Cache,
  })
  await Share.share({ files: [uri] })
}

const toBase64 = (content: Blob) =>
  new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.addEventListener('load', () => resolve((reader.result as string).split(',')[1]!))
    reader.addEventListener('error', () => reject(reader.error))
    reader.readAsDataURL(content)
  })
