const WAIT = 300

/** Runs the action once for a burst of calls, `wait` ms after the last one and with its arguments. */
export function debounce<Args extends unknown[]>(action: (...args: Args) => void, wait = WAIT) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (...args: Args): void => {
    clearTimeout(timer)
    timer = setTimeout(() => action(...args), wait)
  }
}

const lastCalls = new Map<string, number>()

/**
 * Runs the action at once, and drops further calls of that name until they pause for `wait` ms:
 * `debounceIe('add requirement', () => send(text))`. The name tells bursts apart, since an action
 * written inline is a new function at every call.
 */
export function debounceIe(name: string, action: () => void, wait = WAIT): void {
  const now = performance.now()
  const lastCall = lastCalls.get(name) ?? -Infinity
  lastCalls.set(name, now)
  if (now - lastCall >= wait) action()
}
