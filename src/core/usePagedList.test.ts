/*
 * Drives usePagedList without a real page or server. The mocked page functions keep the callbacks
 * that the list registers, so a test shows, pulls or refreshes the page, or reaches its end, by
 * calling a variable. Each new list overwrites these shared variables, so they belong to the list
 * made last. slowServer holds every request back until the test answers or fails it, which lets
 * replies overlap or come in another order.
 */
import { expect, test, vi } from 'vitest'

let show = () => {}
let reachEnd = () => {}
let pull = () => {}
let refreshPage = () => {}
vi.mock('@/phone/notices', () => ({ showOutdated() {} }))
vi.mock('@/phone/pages', () => ({
  currentPage() {},
  lookForEnd() {},
  onPullDown: (run: () => void) => (pull = run),
  onPullDownRefresh: (run: () => void) => (refreshPage = run),
  onReachBottom: (run: () => void) => (reachEnd = run),
  onShow(run: () => void) {
    show = run
    // With reloadsOnShow the list doesn't call refresh itself, so its first load comes from this
    // immediate run.
    run()
  },
  usePage() {},
}))

const { usePagedList } = await import('./usePagedList')

/** A server with ten rows for each page, which answers when it is told to. */
function slowServer(count = 35, options = {}) {
  const server = { rows: Array.from({ length: count }, (_, index) => ({ id: `${index + 1}` })), keyword: '' }
  const waiting: { answer: () => void; fail: () => void }[] = []
  const list = usePagedList<{ id: string }>((page) => {
    // Rows and keyword are read when the request is made, not when it is answered, so a late reply
    // still holds what was deleted in between.
    const items = server.rows.slice((page - 1) * 10, page * 10).map(({ id }) => ({ id: server.keyword + id }))
    const result = { items, hasNextPage: page * 10 < server.rows.length }
    return new Promise((resolve, reject) => {
      waiting.push({
        answer: () => resolve({ code: 200, data: result, result } as never),
        fail: () => reject(new Error('slow')),
      })
    })
  }, options)
  const settle = () => new Promise((resolve) => setTimeout(resolve))
  return {
    server,
    list,
    waiting,
    async answer() {
      // Takes the requests out of the queue, so none is answered twice and whatever these replies
      // set off waits for the next call.
      for (const { answer } of waiting.splice(0)) answer()
      await settle()
    },
    ids: () => list.rows.map(({ id }) => id).join(' '),
  }
}

const upTo = (last: number, first = 1, prefix = '') =>
  Array.from({ length: last - first + 1 }, (_, index) => prefix + (first + index)).join(' ')

test('reaching the bottom twice loads one page, and the last page ends the list', async () => {
  const { list, waiting, answer, ids } = slowServer(15)
  await answer()
  void list.next()
  void list.next()
  // The first call sets the status to loading before it waits for anything, so the second no
  // longer finds 'more' and returns.
  expect(waiting).toHaveLength(1)
  await answer()
  expect(ids()).toBe(upTo(15))
  expect(list.status).toBe('noMore')
  await list.next()
  expect(waiting).toHaveLength(0)
})

test('pulling down twice and a new keyword leave nothing of what was overtaken', async () => {
  const { server, list, waiting, answer, ids } = slowServer()
  await answer()
  void list.refresh()
  void list.refresh()
  void list.next()
  server.keyword = 'k'
  void list.restart()
  expect(ids()).toBe('')
  // The answers come in the wrong order.
  waiting.reverse()
  await answer()
  expect(ids()).toBe(upTo(10, 1, 'k'))
})

test('after a failure the rows stay, and the next gesture tries the same page again', async () => {
  const { list, waiting, answer, ids } = slowServer()
  await answer()
  const failing = list.next()
  waiting.splice(0)[0]!.fail()
  await expect(failing).rejects.toThrow('slow')
  expect([ids(), list.status]).toEqual([upTo(10), 'more'])
  // The failure left pagesLoaded at 1 and ask at loadNext, so this asks for page 2 again.
  void list.next()
  await answer()
  expect(ids()).toBe(upTo(20))
})

// With 3 of 20 loaded rows deleted, 17 are held: the list asks for page 2 again and skips its
// first 7 rows, to go on at 21. With 12 deleted, 8 are held, so it goes back to page 1.
test.each([1, 3, 10, 12])('after %i deletions no row is missed and none comes twice', async (count) => {
  const { server, list, answer, ids } = slowServer()
  await answer()
  void list.next()
  await answer()
  for (const row of list.rows.slice(2, 2 + count)) {
    server.rows = server.rows.filter(({ id }) => id !== row.id)
    list.remove(row)
  }
  while (list.status === 'more') {
    void list.next()
    await answer()
  }
  expect(ids()).toBe(`1 2 ${upTo(35, 3 + count)}`)
})

test('a deletion while the next page is loading misses nothing either', async () => {
  const { server, list, answer, ids } = slowServer(20)
  await answer()
  void list.next()
  const [first] = list.rows
  server.rows.shift()
  // Overtakes the request for page 2: 9 rows are held now, so page 1 is asked for and only its
  // tenth row, 11, is added.
  list.remove(first!)
  await answer()
  while (list.status === 'more') {
    void list.next()
    await answer()
  }
  expect(ids()).toBe(upTo(20, 2))
})

test.each([1, 3, 10])('when %i rows are added between two pages, none comes twice', async (count) => {
  const { server, list, answer, ids } = slowServer(25)
  await answer()
  server.rows.unshift(...Array.from({ length: count }, (_, index) => ({ id: `new${index}` })))
  while (list.status === 'more') {
    void list.next()
    await answer()
  }
  // With 3 new rows, page 2 starts with 8, 9 and 10, which are dropped because they equal the last
  // rows held. The new rows themselves don't show up.
  expect(ids()).toBe(upTo(25))
})

test('a page without rows ends the list, whatever it promises', async () => {
  const load = vi.fn(async () => ({ rows: [], more: true }))
  const list = usePagedList(load)
  await vi.waitFor(() => expect(list.status).toBe('noMore'))
  await list.next()
  expect(load).toHaveBeenCalledOnce()
})

test('who comes back to a list finds all rows that were there, as they are now', async () => {
  const { server, list, answer, ids } = slowServer(35, { reloadsOnShow: true })
  await answer()
  void list.next()
  await answer()
  server.rows.shift()
  show()
  await answer()
  expect(ids()).toBe(upTo(21, 2))
  void list.next()
  await answer()
  expect(ids()).toBe(upTo(31, 2))
})

test('a list that is whole loads anew without a word; a row removed meanwhile stays away', async () => {
  const { list, answer, waiting } = slowServer(3, { reloadsOnShow: true })
  await answer()
  show()
  expect(list.status).toBe('noMore')
  list.remove(list.rows[0]!)
  // One request comes from showing the page, the other from the removal, since the reply to the
  // first might still hold the row.
  expect(waiting).toHaveLength(2)
})

test('only who pulls the page down begins at the first rows again', async () => {
  const { list, answer, ids } = slowServer()
  await answer()
  void list.next()
  await answer()
  refreshPage()
  await answer()
  expect(ids()).toBe(upTo(20))
  pull()
  refreshPage()
  await answer()
  expect(ids()).toBe(upTo(10))
})

test('a first page that failed is not asked for again because the page ends near it', async () => {
  const { list, waiting } = slowServer(35, { waits: true })
  const failing = list.refresh()
  waiting.splice(0)[0]!.fail()
  await expect(failing).rejects.toThrow('slow')
  // The status is 'more' again after the failure, so only pagesLoaded being 0 keeps this from
  // asking.
  reachEnd()
  expect(waiting).toHaveLength(0)
})
