const keys = new WeakMap<object, number>()
let last = 0

/** Tells rows apart that have no id yet. */
export function keyOf(row: object) {
  if (!keys.has(row)) keys.set(row, ++last)
  return keys.get(row)!
}
