import { computed, reactive, shallowRef } from 'vue'
import type { PagedList } from '@/core/usePagedList'

export interface Choice<Row> {
  readonly row: Row | undefined
  /** Chooses a row, or gives it up. */
  toggle: (row: Row) => void
}

/** One row of a list, which stays chosen as long as the list shows it. */
export function useChoice<Row extends object>(list: PagedList<Row>) {
  const tapped = shallowRef<Row>()
  const row = computed(() => list.rows.find((shown) => shown === tapped.value))
  const toggle = (other: Row) => void (tapped.value = other === tapped.value ? undefined : other)
  return reactive({ row, toggle }) as Choice<Row>
}
