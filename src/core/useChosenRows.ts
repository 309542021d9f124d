import { computed, reactive, shallowReactive } from 'vue'

interface Options<Row> {
  /** One row at most: another takes its place. */
  single?: boolean
  /** What is chosen already. */
  start?: Row[]
}

/** The rows that the user has ticked, in the order of the taps, whatever the list shows meanwhile. `keyOf` tells rows apart. */
export function useChosenRows<Row>(
  keyOf: (row: Row) => unknown,
  { single = false, start = [] }: Options<Row> = {},
) {
  const chosen = shallowReactive(new Map<unknown, Row>())
  const has = (row: Row) => chosen.has(keyOf(row))
  const add = (row: Row) => void chosen.set(keyOf(row), row)
  const remove = (row: Row) => void chosen.delete(keyOf(row))
  start.forEach(add)

  /** Ticks a row, or unticks it; the tick of a single choice only moves. */
  function toggle(row: Row) {
    if (single) chosen.clear()
    if (has(row)) remove(row)
    else add(row)
  }

  /** Whether all of the shown rows are ticked, for "全选". */
  const hasAll = (shown: Row[]) => shown.length > 0 && shown.every(has)
  const toggleAll = (shown: Row[]) => shown.forEach(hasAll(shown) ? remove : add)

  return reactive({
    rows: computed(() => [...chosen.values()]),
    has,
    toggle,
    remove,
    clear: () => chosen.clear(),
    hasAll,
    toggleAll,
  })
}
