/**
 * What the phone didn't take, as its storage is full or forbidden, and what lies elsewhere: the app has it as long as it runs.
 */
const unstored = new Map<string, string>()

/** What writes the values that lie elsewhere, by their keys; without a text it removes the value. */
const elsewhere = new Map<string, (text?: string) => void>()

/** What the phone keeps for the app between two runs. */
export const storage = {
  get<Value>(key: string): Value | undefined {
    try {
      return JSON.parse(unstored.get(key) ?? localStorage.getItem(key)!) ?? undefined
    } catch {
      return undefined
    }
  },
  set(key: string, value: unknown) {
    const text = JSON.stringify(value)
    const write = elsewhere.get(key)
    if (write) {
      unstored.set(key, text)
      return write(text)
    }
    try {
      localStorage.setItem(key, text)
      unstored.delete(key)
    } catch {
      unstored.set(key, text)
    }
  },
  remove(key: string) {
    unstored.delete(key)
    elsewhere.get(key)?.()
    try {
      localStorage.removeItem(key)
    } catch {
      // Forbidden, so nothing is there.
    }
  },
}

/** From now on the value of a key lies elsewhere, where it is `text` now. */
export function keepElsewhere(key: string, text: string | undefined, write: (text?: string) => void) {
  storage.remove(key)
  if (text) unstored.set(key, text)
  elsewhere.set(key, write)
}

/** Runs something while no other tab of the app does the same. */
export async function inOneTab(name: string, run: () => Promise<void>) {
  // A browser has locks only for secure addresses.
  if ('locks' in navigator) await navigator.locks.request(name, run)
  else await run()
}
