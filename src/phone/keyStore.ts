import { KeychainAccess, SecureStorage } from '@aparajita/capacitor-secure-storage'
import { keepElsewhere, storage } from './storage'

/**
 * Stored while what the key store has for a key is of this installation's user. What an earlier installation has left there,
 * which outlives the app on iOS, counts as little as what could not be removed.
 */
const mark = (key: string) => `${key}InKeyStore`

/** Keeps what is stored under these keys in the phone's key store, and takes it along from where it was before. */
export async function openKeyStore(keys: string[]) {
  await SecureStorage.setDefaultKeychainAccess(KeychainAccess.afterFirstUnlockThisDeviceOnly)
  // Everything is there before anything is removed: the app may end in between.
  const texts = await Promise.all(keys.map((key) => (storage.get(mark(key)) ? read(key) : moveIn(key))))
  for (const [index, key] of keys.entries()) {
    storage.set(mark(key), true)
    keepElsewhere(key, texts[index], (text) => {
      if (!text) storage.remove(mark(key))
      // The phone gets all writes at once and does them in their order, even if the app reloads meanwhile.
      write(key, text).then(() => storage.set(mark(key), true), console.error)
    })
  }
}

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
