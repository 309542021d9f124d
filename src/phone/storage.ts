/** What the phone didn't take, as its storage is full or forbidden: the app has it as long as it runs. */
const unstored = new Map<string, string>()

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
    try {
      localStorage.setItem(key, text)
      unstored.delete(key)
    } catch {
      unstored.set(key, text)
    }
  },
  remove(key: string) {
    unstored.delete(key)
    try {
      localStorage.removeItem(key)
    } catch {
      // Forbidden, so nothing is there.
    }
  },
}

/** Runs something while no other tab of the app does the same. */
export async function inOneTab(name: string, run: () => Promise<void>) {
  // A browser has locks only for secure addresses.
  if ('locks' in navigator) await navigator.locks.request(name, run)
  else await run()
}
