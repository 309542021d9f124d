import { shallowReactive, shallowRef, watch } from 'vue'
import { createRouter, createWebHashHistory } from 'vue-router'
import type { LocationQuery, RouteLocationNormalized } from 'vue-router'
import { declareRoutes, findRoute, foundRoute, loadCode, loadedCode } from './pageRoutes'
import type { PageRoute } from './pageRoutes'
import { alivePages, currentPage, pageStack, usePage } from './pageStack'
import type { Entrance, Page } from './pageStack'
import { isWebKit } from './system'

export * from './pageEvents'
export { alivePages, currentPage, pageKey, pageStack, usePage } from './pageStack'
export type { Page, PageRoute }

type Query = Record<string, string | number | boolean | undefined>
type Change = 'open' | 'replace' | 'switchTab' | 'relaunch'

/** What the browser's history keeps of a page. Only the position is there when an address was typed in. */
interface HistoryEntry {
  position: number
  entry?: number
  kind?: Change
  bottom?: number
  entrance?: Entrance
  /** As JSON. */
  record?: string
}

interface Opening {
  /** The opened page gets a copy from `usePageRecord`. */
  record?: object
  entrance?: Entrance
}

/** Browsers refuse history entries of some megabytes: a longer record is gone after a reload. */
const keepable = (text?: string) => (text && text.length <= 500_000 ? text : undefined)

/** Names the entries of the browser's history. Older browsers lack it, and WebKit's is not proven: there, steps are counted. */
const navigation = isWebKit ? undefined : window.navigation

/** A step back was refused, and the browser is on its way to the shown page again. */
const isStaying = shallowRef(false)
const arrival = () => new Promise((resolve) => watch(isStaying, resolve, { once: true }))

/**
 * A step back that the shown page refuses is undone before the router hears of it, which would undo only one of two quick ones
 * and leave the page with the address of another. The router listens from its creation on, so this stands before it.
 */
addEventListener('popstate', (event) => {
  const top = currentPage()
  const state = event.state as HistoryEntry | null
  // An address that was typed in has no state yet. WebKit forgets that of an entry once a web page in a frame has moved on.
  if (!top || (!state && !isStaying.value)) return
  const { position } = state ?? top
  const isThere = position === top.position
  const isKept = () => isStaying.value || (position < top.position && isKeptOpen(top))
  isStaying.value = !isThere && (position < bottom || (!returning && isKept()))
  if (isStaying.value || isThere) event.stopImmediatePropagation()
  if (isStaying.value) history.go(top.position - position)
  else if (isThere) {
    if (state?.entry !== top.entry) history.replaceState(router.options.history.state, '', `#${top.address}`)
  } else if (history.state?.position !== position) history.replaceState(state, '')
})

/** The router keeps the addresses; which page stands behind one is looked up here. */
const router = createRouter({
  history: createWebHashHistory(),
  routes: [{ path: '/:path(.*)', component: {} }],
})
let pagesOpened = 0
let home = '/'
/** The position of the lowest page: what lies below in the browser's history was closed by a relaunch. */
let bottom = 0
/** The way back to a page that is under way; `target` is missing when that page was not opened since the last reload. */
let returning: { done: Promise<void>; arrive: () => void; target?: Page } | undefined
/** The record that goes to the page of an entry, which gets it even if the browser's history can't hold it. */
let handedOver: { entry: number; record?: string } | undefined

interface Pages {
  /** The pages that the app may start with. */
  first: PageRoute[]
  /** Loads the table of all pages, when one beside the first is asked for. */
  all: () => Promise<PageRoute[]>
  /** The tab to which unknown addresses lead, and the way back from a page that is alone. */
  home: string
}

export function declarePages(pages: Pages) {
  home = pages.home
  declareRoutes(pages.first, pages.all)
}

const routeOf = (url: string) => findRoute(router.resolve(url).path)
export const isPage = async (url: string) => !!(await routeOf(url))

/** Tries again to load what an open page lacks. */
export async function completePage(page: Page) {
  page.route = (await routeOf(page.address)) ?? page.route
  page.component ??= await loadCode(page.route)
}

/** Loads the code of pages that the user may open next, once the shown page has had time for its own: so many milliseconds. */
export function preloadPages(urls: string[], delay = 300) {
  const preload = async (url: string) => (await routeOf(url))?.component()
  setTimeout(() => {
    for (const url of urls) preload(url).catch(() => {})
  }, delay)
}

/** The address that the app was started with. */
export function launchOptions() {
  const { path, query } = router.resolve(router.options.history.location)
  return { path, query: plain(query) }
}

/** Opens the page that the app was started with. */
export const openLaunchPage = () => router.push(router.options.history.location)
/** Opens a page on top. `url` may hold a query of its own; the values of `query` are encoded here, and only here. */
export const open = (url: string, query?: Query, opening?: Opening) => change('open', url, query, opening)
/** Opens a page in place of the shown one. */
export const replace = (url: string, query?: Query, opening?: Pick<Opening, 'record'>) =>
  change('replace', url, query, opening)
/** Shows a tab as the user left it, and closes all pages above the tabs. */
export const switchTab = (url: string) => change('switchTab', url)
/** Closes everything, the tabs included, and starts again with one page. */
export const relaunch = (url: string, query?: Query) => change('relaunch', url, query)

async function change(...target: Parameters<typeof show>) {
  if (isStaying.value) await arrival()
  await returning?.done
  await show(...target)
}

function show(kind: Change, url: string, query: Query = {}, { record, entrance }: Opening = {}) {
  const { path, query: own } = router.resolve(url)
  const lowest = kind === 'open' || kind === 'replace' ? bottom : history.state.position
  const entry = Math.random()
  const text = record && JSON.stringify(record)
  handedOver = { entry, record: text }
  const state = {
    kind,
    bottom: lowest,
    entry,
    entrance: kind === 'open' ? { from: 'right', duration: 300, ...entrance } : undefined,
    record: keepable(text),
  }
  const target = { path, query: { ...own, ...query } as LocationQuery, force: true, state }
  return kind === 'open' ? router.push(target) : router.replace(target)
}

/** Goes back a number of pages, stopping at the first. From a page that is alone it leads home. */
export async function back(steps = 1): Promise<void> {
  if (isStaying.value) await arrival()
  if (returning) return returning.done
  const top = currentPage()
  const distance = top ? Math.min(steps, top.position - bottom) : 0
  const target = pageStack.value.find(({ position }) => position + distance === top?.position)
  const entry = entryBelow(distance)
  if (!distance || (!target && entry === 'forgotten')) return switchTab(home)

  let arrive!: () => void
  returning = { done: new Promise<void>((resolve) => (arrive = resolve)), arrive, target }
  if (entry === 'forgotten') showInPlace(target!)
  else if (entry) navigation!.traverseTo(entry.key)
  else travel(distance)
  return returning.done
}

/**
 * The app's own entry of the browser's history so many pages below: a web page in a frame leaves entries there, too. A browser
 * keeps some 50 entries and forgets those below them; Chrome 106 still names these. Undefined where the browser doesn't tell.
 */
function entryBelow(steps: number) {
  const kept = navigation?.entries().slice(-history.length)
  return kept && (kept[kept.indexOf(navigation!.currentEntry!) - steps] ?? 'forgotten')
}

/** Goes through the entries of web pages one by one, until one of the app's own is reached or proves forgotten. */
function travel(steps: number) {
  router.go(-steps)
  let tries = 0
  const again = setInterval(() => {
    if (++tries < 5) return router.go(-1)
    clearInterval(again)
    void showInPlace(returning!.target)
  }, 500)
  addEventListener('popstate', () => clearInterval(again), { once: true })
}

/** Shows a page whose own entry is forgotten in that of the shown one. */
const showInPlace = (page?: Page) => show('replace', page?.address ?? home, {}, { record: page?.record })

/** What came last lies on top, and answers first. */
const isKeptOpen = ({ listeners }: Page) =>
  [...listeners.backPress].toReversed().some((keepsOpen) => keepsOpen())

/** What the arrow of a page and the phone's back key do; its gesture does the same in the browser's history. */
export function pressBack(leave: () => unknown = back) {
  const top = currentPage()
  if (!top || returning || isKeptOpen(top)) return
  void (top.position > bottom ? back() : leave())
}

/** The methods that pages call on each other; who builds the pages declares them. */
export interface PageMethods {}

/** A page below the shown one. `call` runs a method that it exposes, and waits for its answer. */
export function pageBelow(steps = 1) {
  const page = pageStack.value.at(-1 - steps)
  return {
    async call<Name extends keyof PageMethods>(
      name: Name,
      ...values: Parameters<PageMethods[Name]>
    ): Promise<{ offered: boolean; answer?: Awaited<ReturnType<PageMethods[Name]>> }> {
      const run = page?.exposed?.[name]
      return typeof run === 'function' ? { offered: true, answer: await run(...values) } : { offered: false }
    },
  }
}

export function setPageTitle(title: string) {
  const page = currentPage()
  if (page) page.title.value = title
}

export const usePageQuery = () => usePage().query
/** The record that the page was opened with. */
export const usePageRecord = <Row extends object>() => usePage().record as Row | undefined

/** Gives a page, while it is shown, the record that it is opened with again after a reload of the app. */
export function keepRecord(page: Page, record: object) {
  page.record = record
  if (history.state.position === page.position)
    history.replaceState({ ...history.state, record: keepable(JSON.stringify(record)) }, '')
}

router.beforeEach(async (to) => {
  // The app starts without a path, and home comes without the table of all pages.
  const route = to.path !== '/' && (await findRoute(to.path))
  if (!route) return home
  await loadCode(route)
  return true
})

router.afterEach((to, _from, failure) => {
  if (failure) return
  const { position, entry, kind, bottom: lowest } = history.state as HistoryEntry
  const top = currentPage()
  const isReplaced = position === top?.position && entry !== top.entry
  const closesTabs = isReplaced && kind === 'relaunch'
  const route = foundRoute(to.path)

  // An address that was typed in knows no bottom.
  bottom = lowest ?? (top ? bottom : position)
  let page = isReplaced ? returning?.target : pageStack.value.find((below) => below.position === position)
  if (isReplaced && page) raise(page, position)
  if (isReplaced && kind === 'switchTab') page = alivePages.find((tab) => tab.route === route && route.tab)
  page ??= createPage(to, route)
  Object.assign(page, { position, entry })

  pageStack.value = [
    ...pageStack.value.filter((below) => below.position < position && below.position >= bottom),
    page,
  ]
  const closed = alivePages.filter(
    (alive) => !pageStack.value.includes(alive) && (closesTabs || !alive.route.tab),
  )
  for (const gone of closed) alivePages.splice(alivePages.indexOf(gone), 1)
  if (!alivePages.includes(page)) alivePages.push(page)

  returning?.arrive()
  returning = undefined
})

/** A page that is shown in a higher place takes those below it along. */
function raise(page: Page, position: number) {
  const height = position - page.position
  for (const below of pageStack.value.slice(0, pageStack.value.indexOf(page))) below.position += height
  bottom += height
}

function createPage(to: RouteLocationNormalized, route: PageRoute): Page {
  const { position, entry, entrance, ...kept } = history.state as HistoryEntry
  const record = handedOver?.entry === entry ? handedOver?.record : kept.record
  const top = currentPage()
  return {
    id: ++pagesOpened,
    position,
    route,
    address: to.fullPath,
    query: plain(to.query),
    record: record && JSON.parse(record),
    component: loadedCode(route),
    title: shallowRef(),
    // A page that was gone after a reload lies there already when the user comes back to it.
    entrance: top && position > top.position ? entrance : undefined,
    exposed: null,
    body: null,
    running: shallowRef(0),
    listeners: {
      backPress: new Set(),
      reload: new Set(),
      pullDown: new Set(),
      pullDownRefresh: shallowReactive(new Set<() => unknown>()),
      reachBottom: new Set(),
    },
  }
}

function plain(query: LocationQuery) {
  return Object.fromEntries(
    Object.entries(query).map(([name, value]) => [name, String([value].flat().at(-1) ?? '')]),
  )
}
