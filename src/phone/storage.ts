/** What the phone keeps for the app between two runs. */
export const storage = {
  get<Value>(key: string): Value | undefined {
    const text = localStorage.getItem(key)
    if (text === null) return undefined
    try {
      return JSON.parse(text) as Value
    } catch {
      return undefined
    }
  },
  set(key: string, value: unknown) {
    localStorage.setItem(key, JSON.stringify(value))
  },
  remove(key: string) {
    localStorage.removeItem(key)
  },
}

/** Runs something while no other tab of the app does the same. */
export async function inOneTab(name: string, run: () => Promise<void>) {
  // A browser has locks only for secure addresses.
  if ('locks' in navigator) await navigator.locks.request(name, run)
  else await run()
}
