/** What the app has put aside on the phone to load it faster, in bytes. */
export const cacheSize = async () => (await navigator.storage?.estimate())?.usage ?? 0

export async function clearCache() {
  for (const name of await caches.keys()) await caches.delete(name)
}
