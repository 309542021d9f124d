import { computed, reactive, shallowRef } from 'vue'
import type { PagedList } from '@/core/usePagedList'

export interface Choice<Row> {
  readonly row: Row | undefined
  /** Chooses a row, or gives it up where that is possible. */
  toggle: (row: Row) => void
}

interface Options {
  /** false: once a row is chosen, only another one takes its place. */
  canGiveUp?: boolean
}

/** One row of a list, which stays chosen as long as the list shows it. */
export function useChoice<Row extends object>(list: PagedList<Row>, { canGiveUp = true }: Options = {}) {
  const tapped = shallowRef<Row>()
  const row = computed(() => list.rows.find((shown) => shown === tapped.value))
  const toggle = (other: Row) => void (tapped.value = canGiveUp && other === tapped.value ? undefined : other)
  return reactive({ row, toggle }) as Choice<Row>
}
