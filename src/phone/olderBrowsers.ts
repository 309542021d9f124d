/** Adds the functions that some of the browsers lack in which the app runs. It is loaded before all that uses them. */
function add(target: object, functions: Record<string, unknown>) {
  for (const [name, value] of Object.entries(functions))
    if (!(name in target)) Object.defineProperty(target, name, { value, configurable: true, writable: true })
}

const onCopy = (change: 'reverse' | 'sort' | 'splice') =>
  function (this: unknown[], ...values: unknown[]) {
    const copy = [...this]
    Reflect.apply(copy[change], copy, values)
    return copy
  }

add(Array.prototype, {
  toReversed: onCopy('reverse'),
  toSorted: onCopy('sort'),
  toSpliced: onCopy('splice'),
})
add(URL, {
  canParse(...address: [string, string?]) {
    try {
      return !!new URL(...address)
    } catch {
      return false
    }
  },
})
