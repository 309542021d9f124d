import { nextTick, reactive, shallowRef } from 'vue'
import { lookForEnd, onPullDown, onPullDownRefresh, onReachBottom, usePage } from '@/phone/pages'
import type { PageResult, ServerReply } from './records'
import { reloadOnShow } from './reloadOnShow'
import { repeatable } from './repeatable'

interface LoadedPage<Row> {
  /** The server may have none. */
  rows: Row[] | undefined
  more: boolean
  /** Takes what else the reply holds. It doesn't run for a reply that was overtaken. */
  take?: () => void
}

interface Options {
  /** Loads anew each time that the page is shown, and not only when a reply got lost meanwhile. */
  reloadsOnShow?: boolean
  /** The next page comes by a tap on "显示更多" instead of scrolling. */
  byTap?: boolean
  /** The page calls `restart` itself, once it knows what to ask for. */
  waits?: boolean
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>

/**
 * The rows of a list that comes page by page. `load` gets a page number from 1 and gives the server's reply, or the rows
 * and whether more follow where these stand elsewhere in the reply: `pageOf` reads them.
 */
export function usePagedList<Row>(
  load: (page: number) => Promise<ServerReply<PageResult<Row>> | LoadedPage<Row>>,
  { reloadsOnShow = false, byTap = false, waits = false }: Options = {},
) {
  const page = usePage()
  const rows = shallowRef<Row[]>([])
  const status = shallowRef<'more' | 'loading' | 'noMore'>('loading')
  let pagesLoaded = 0
  let pageSize = 0
  /** Rows that left the list since its last page came: on the server, all later ones have moved up by as many. */
  let rowsRemoved = 0
  let request = 0
  /** What was asked for last, until it is there; then the next page. */
  let ask = refresh

  async function loadPages(first: number, last: number, take: (rows: Row[]) => void) {
    const mine = ++request
    // A list that is whole loads anew without a word, so that nothing on the page moves.
    if (status.value !== 'noMore' || last > pagesLoaded) status.value = 'loading'
    try {
      const numbers = Array.from({ length: last - first + 1 }, (_, index) => first + index)
      const loaded = await Promise.all(
        numbers.map(async (pageNo): Promise<LoadedPage<Row>> => {
          const reply = await repeatable(load(pageNo))
          return 'rows' in reply ? reply : pageOf(reply.result, pageNo)
        }),
      )
      if (mine !== request) return
      take(loaded.flatMap(({ rows: found }) => found ?? []))
      for (const part of loaded) part.take?.()
      if (first === 1) pageSize = loaded[0]!.rows?.length ?? 0
      pagesLoaded = last
      rowsRemoved = 0
      ask = loadNext
      const { rows: lastRows, more } = loaded.at(-1)!
      // A server that gives none, but promises more, would be asked without end.
      status.value = more && lastRows?.length ? 'more' : 'noMore'
      // Short rows may leave room for the next ones.
      void nextTick(() => lookForEnd(page))
    } catch (error) {
      if (mine !== request) return
      status.value = 'more'
      throw error
    }
  }

  const show = (found: Row[]) => (rows.value = found)

  /** Loads from the first page again; the rows stay in view until it is there. */
  function refresh(): Promise<void> {
    ask = refresh
    return loadPages(1, 1, show)
  }

  /** Loads all pages that are in view again: who comes back from a row finds it in its place. */
  function reload() {
    ask = reload
    return loadPages(1, Math.max(pagesLoaded, 1), show)
  }

  /** Begins anew, for another keyword or filter. */
  function restart() {
    rows.value = []
    pagesLoaded = 0
    return refresh()
  }

  function loadNext() {
    const rowsHeld = pagesLoaded * pageSize - rowsRemoved
    if (rowsHeld <= 0) return refresh()
    ask = loadNext
    const pageNo = Math.floor(rowsHeld / pageSize) + 1
    return loadPages(pageNo, pageNo, (found) => {
      rows.value = [...rows.value, ...withoutRepeated(rows.value, found.slice(rowsHeld % pageSize))]
    })
  }

  const next = async () => {
    if (status.value === 'more') await ask()
  }

  /** Takes out a row that the server has deleted. */
  function remove(row: Row) {
    rows.value = rows.value.filter((other) => other !== row)
    rowsRemoved++
    // The reply that is under way may be from before the deletion or from after it.
    if (ask !== loadNext || status.value === 'loading') void ask()
  }

  let isPulled = false
  onPullDown(() => (isPulled = true))
  onPullDownRefresh(() => {
    // Who hasn't pulled the page down stays at the same row, and keeps what is ticked on later pages.
    const run = isPulled ? refresh : reload
    isPulled = false
    return run()
  })
  // Where not even the first page came, the user tries again by a tap.
  if (!byTap) onReachBottom(() => pagesLoaded && next())
  if (!reloadsOnShow && !waits) void refresh()
  reloadOnShow(
    async () => (pagesLoaded || !waits) && reload(),
    reloadsOnShow,
    () => !!pagesLoaded,
  )

  return reactive({ rows, status, byTap, refresh, reload, restart, next, remove })
}

/** Rows that were added on the server meanwhile have moved the last ones held into the next page, too. */
function withoutRepeated<Row>(held: Row[], found: Row[]) {
  const textOf = (rows: Row[]) => JSON.stringify(rows)
  let repeated = Math.min(held.length, found.length)
  while (repeated && textOf(held.slice(-repeated)) !== textOf(found.slice(0, repeated))) repeated--
  return found.slice(repeated)
}

/** The rows of a page, and whether more follow. The server may have none. */
export function pageOf<Row>(
  { items, hasNextPage, hasNextPages, totalPages = 0 }: Partial<PageResult<Row>> = {},
  pageNo = 1,
) {
  // Some calls only tell how many pages there are.
  return { rows: items, more: hasNextPage ?? hasNextPages ?? pageNo < totalPages }
}
