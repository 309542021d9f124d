/** Runs an action once the calls before it are done, so that what is sent last is what the server keeps. */
export function inTurn(action: () => Promise<unknown>) {
  let last: Promise<unknown> = Promise.resolve()
  return () => (last = last.then(action, action))
}
