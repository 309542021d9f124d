import { computed, reactive, ref } from 'vue'
import type { PageResult, ServerReply } from '@/core/records'
import { usePagedList } from '@/core/usePagedList'
import type { PagedList } from '@/core/usePagedList'

interface Query {
  pageNo: number
  pageSize: number
  templateType: number
  searchValue: string
}

interface Options {
  /** false: once a template is chosen, only another one takes its place. */
  canGiveUp?: boolean
}

export interface Templates<Row> {
  /** 0 the user's own or those of earlier projects, 1 those of the company. */
  readonly kind: number
  readonly list: PagedList<Row>
  /** Stays so as long as the list shows it. */
  readonly chosen: Row | undefined
  toggle: (row: Row) => void
  show: (kind: number) => void
  search: (text: string) => void
}

/** Templates of two kinds, of which one can be chosen. */
export function useTemplates<Row extends object>(
  load: (query: Query) => Promise<ServerReply<PageResult<Row>> | { rows: Row[]; more: boolean }>,
  { canGiveUp = true }: Options = {},
) {
  const kind = ref(0)
  const searchValue = ref('')
  const list = usePagedList((pageNo) =>
    load({ pageNo, pageSize: 10, templateType: kind.value, searchValue: searchValue.value }),
  )

  /** As JSON, which is the same when the list has loaded anew. */
  const tapped = ref('')
  const isTapped = (row: Row) => JSON.stringify(row) === tapped.value
  const chosen = computed(() => list.rows.find(isTapped))
  const toggle = (row: Row) => void (tapped.value = canGiveUp && isTapped(row) ? '' : JSON.stringify(row))

  function show(other: number) {
    if (other === kind.value) return
    kind.value = other
    void list.restart()
  }

  function search(text: string) {
    searchValue.value = text
    void list.restart()
  }

  return reactive({ kind, list, chosen, toggle, show, search }) as Templates<Row>
}
