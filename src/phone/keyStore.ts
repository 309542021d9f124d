import { KeychainAccess, SecureStorage } from '@aparajita/capacitor-secure-storage'
import { keepElsewhere, storage } from './storage'

/**
 * Stored once the secrets of this installation lie in the key store. That of iOS outlives the app: what an earlier installation
 * has left there is not for this one.
 */
const mark = 'usesKeyStore'

/** Keeps what is stored under these keys in the phone's key store, and takes it along from where it was before. */
export async function openKeyStore(keys: string[]) {
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly)
  // Everything is there before anything is removed: the app may end in between.
  const texts = await Promise.all(keys.map(storage.get(mark) ? read : moveIn))
  storage.set(mark, true)
  for (const [index, key] of keys.entries())
    keepElsewhere(key, texts[index], (text) => {
      writing = writing.then(() => write(key, text)).catch(console.error)
    })
}

/** Writes come one after the other, so that the last one counts. */
let writing: Promise<unknown> = Promise.resolve()

const write = (key: string, text?: string) =>
  text ? SecureStorage.setItem(key, text) : SecureStorage.removeItem(key)

/** What can't be read counts as missing: the user logs in again. */
const read = (key: string) =>
  SecureStorage.getItem(key).then(
    (text) => text ?? undefined,
    () => undefined,
  )

async function moveIn(key: string) {
  const value = storage.get(key)
  const text = value ? JSON.stringify(value) : undefined
  await write(key, text)
  return text
}
