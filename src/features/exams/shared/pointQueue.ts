import type { PageResult } from '@/core/records'
import type { KnowledgePoint } from '../records'

interface Options {
  /** Where the first point stands: the page to begin with, and the place from there, from 0. */
  page: number
  place: number
  /** Points leave the list once they were shown, so all later ones move up. */
  shrinks: boolean
}

/** The points of a list that comes page by page, one after the other. */
export function pointQueue(
  ask: (page: number) => Promise<PageResult<KnowledgePoint>>,
  { page, place, shrinks }: Options,
) {
  const shown = new Set<string>()
  let loaded: KnowledgePoint[] = []
  let hasMore = true
  let isStarted = false

  async function load() {
    while (!loaded.length && hasMore) {
      const { items, hasNextPage } = await ask(page)
      loaded = items.slice(place).filter(({ id }) => !shown.has(id))
      place = Math.max(0, place - items.length)
      page++
      hasMore = hasNextPage
    }
    isStarted = true
  }

  return {
    /** The next point, undefined after the last. It stays the next one until it is taken. */
    async find(): Promise<KnowledgePoint | undefined> {
      if (!isStarted || !shrinks) await load()
      if (!loaded.length && shrinks) {
        page = 1
        place = 0
        hasMore = true
        await load()
      }
      return loaded[0]
    },
    take() {
      const point = loaded.shift()
      if (point) shown.add(point.id)
    },
  }
}
