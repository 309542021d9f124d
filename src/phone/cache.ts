import { isInstalled } from './system'

const openCache = async () => {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  return { Filesystem, directory: Directory.Cache }
}

/** What the phone keeps for the installed app to have it at once, in bytes. A browser looks after its own cache. */
export async function cacheSize(path = ''): Promise<number> {
  if (!isInstalled) return 0
  const { Filesystem, directory } = await openCache()
  const { files } = await Filesystem.readdir({ path, directory })
  const sizes = await Promise.all(
    files.map(({ name, type, size }) => (type === 'directory' ? cacheSize(`${path}/${name}`) : size)),
  )
  return sizes.reduce((sum, size) => sum + size, 0)
}

/** Leaves only what is in use. */
export async function clearCache() {
  if (!isInstalled) return
  const { Filesystem, directory } = await openCache()
  const { files } = await Filesystem.readdir({ path: '', directory })
  await Promise.allSettled(
    files.map(({ name: path, type }) =>
      type === 'directory'
        ? Filesystem.rmdir({ path, directory, recursive: true })
        : Filesystem.deleteFile({ path, directory }),
    ),
  )
}
