import { isInstalled } from './system'

/** How much the app has put aside on the phone that it can do without, in bytes. */
export async function cacheSize() {
  if (!isInstalled) return (await navigator.storage?.estimate())?.usage ?? 0
  const { files } = await cachedFiles()
  return files.reduce((sum, { size }) => sum + size, 0)
}

export async function clearCache() {
  if (isInstalled) {
    const { files, remove } = await cachedFiles()
    await Promise.allSettled(files.map(({ name }) => remove(name)))
  } else if ('caches' in window) {
    for (const name of await caches.keys()) await caches.delete(name)
  }
}

/** What an installed app has handed to other apps. The folders beside these files are those of the web view. */
async function cachedFiles() {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const { files } = await Filesystem.readdir({ path: '', directory: Directory.Cache })
  return {
    files: files.filter(({ type }) => type === 'file'),
    remove: (path: string) => Filesystem.deleteFile({ path, directory: Directory.Cache }),
  }
}
