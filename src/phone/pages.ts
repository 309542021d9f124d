import { inject, onBeforeUnmount, onMounted, shallowReactive, shallowRef, watch } from 'vue'
import type { Component, InjectionKey, ShallowRef } from 'vue'
import { createRouter, createWebHashHistory } from 'vue-router'
import type { LocationQuery, RouteLocationNormalized } from 'vue-router'

export interface PageRoute {
  /** A contract with push messages, stored links and the server. */
  path: string
  /** Plain text, or the key of a text between two per-cent signs. */
  title?: string
  /** The page's navigation bar is drawn for it, with its title; other pages draw their own. */
  titleBar?: true
  /** One of the roots of the tab bar. */
  tab?: true
  /** Missing as long as the page is not built. */
  component?: () => Promise<{ default: Component }>
}

/** Pages lie on each other and stay alive below, with their input and their scroll position. */
export interface Page {
  id: number
  /** Its place in the browser's history: going there from a higher one is a return. */
  position: number
  /** Marks its entry there: another one in the same place has replaced the page. */
  entry?: number
  route: PageRoute
  query: Record<string, string>
  component: Component
  /** The title while it runs, when it is not that of its route. */
  title: ShallowRef<string | undefined>
  /** The side from which it slides in; a page that takes the place of others has none. */
  entrance?: Entrance
  /** What the running page offers to the pages above it. */
  exposed: Record<string, unknown> | null
  /** The element that scrolls. */
  body: HTMLElement | null
  listeners: Record<PageEvent, Set<() => unknown>>
}

interface Entrance {
  from: string
  /** In milliseconds. */
  duration: number
}

type PageEvent = 'backPress' | 'pullDownRefresh' | 'reachBottom'
type Query = Record<string, string | number | boolean | undefined>
type Change = 'open' | 'replace' | 'switchTab' | 'relaunch'

/** What the browser's history keeps of a page. Only the position is there when an address was typed in. */
interface HistoryEntry {
  position: number
  entry?: number
  kind?: Change
  bottom?: number
  entrance?: Entrance
}

export const pageKey: InjectionKey<Page> = Symbol('page')

/** Every page that is alive, tabs that are not shown included, in the order of their opening. */
export const alivePages = shallowReactive<Page[]>([])
/** The open pages, the shown one last. */
export const pageStack = shallowRef<Page[]>([])
export const currentPage = () => pageStack.value.at(-1)

const router = createRouter({ history: createWebHashHistory(), routes: [] })
let pagesOpened = 0
let home = '/'
/** The position of the lowest page: what lies below in the browser's history was closed by a relaunch. */
let bottom = 0
let returning: { done: Promise<void>; arrive: () => void } | undefined

interface Pages {
  routes: PageRoute[]
  /** Stands in for pages that are not built. */
  notBuilt: NonNullable<PageRoute['component']>
  /** The tab to which unknown addresses lead, and the way back from a page that is alone. */
  home: string
  /** Hears of a page whose code doesn't load. */
  onFailure: () => void
}

export function declarePages({ routes, notBuilt, onFailure, ...pages }: Pages) {
  home = pages.home
  for (const route of routes) {
    router.addRoute({ path: route.path, component: route.component ?? notBuilt, meta: { route } })
  }
  router.addRoute({ path: '/:unknown(.*)', redirect: home })
  router.onError(onFailure)
}

export const isPage = (url: string) => !!router.resolve(url).meta.route

/** Loads the code of pages that the user may open next, once the shown page has had time for its own. */
export function preloadPages(urls: string[]) {
  setTimeout(() => {
    for (const url of urls) (router.resolve(url).meta.route as PageRoute).component?.().catch(() => {})
  }, 2000)
}

/** The address that the app was started with. */
export function launchOptions() {
  const { path, query } = router.resolve(router.options.history.location)
  return { path, query: plain(query) }
}

/** Opens the page that the app was started with. */
export const openLaunchPage = () => router.push(router.options.history.location)
/** Opens a page on top. `url` may hold a query of its own; the values of `query` are encoded here, and only here. */
export const open = (url: string, query?: Query, entrance: Entrance = { from: 'right', duration: 300 }) =>
  change('open', url, query, entrance)
/** Opens a page in place of the shown one. */
export const replace = (url: string, query?: Query) => change('replace', url, query)
/** Shows a tab as the user left it, and closes all pages above the tabs. */
export const switchTab = (url: string) => change('switchTab', url)
/** Closes everything, the tabs included, and starts again with one page. */
export const relaunch = (url: string, query?: Query) => change('relaunch', url, query)

async function change(kind: Change, url: string, query: Query = {}, entrance?: Entrance) {
  await returning?.done
  const { path, query: own } = router.resolve(url)
  const lowest = kind === 'open' || kind === 'replace' ? bottom : history.state.position
  const state = { kind, bottom: lowest, entry: Math.random(), entrance: entrance && { ...entrance } }
  const target = { path, query: { ...own, ...query } as LocationQuery, force: true, state }
  // A page that doesn't load was reported by the router's error handler.
  await (kind === 'open' ? router.push(target) : router.replace(target)).catch(() => {})
}

/** Goes back a number of pages, stopping at the first. From a page that is alone it leads home. */
export async function back(steps = 1): Promise<void> {
  if (returning) return returning.done
  const top = currentPage()
  const target = pageStack.value.at(-1 - steps) ?? pageStack.value[0]
  if (!top || !target || target === top) return switchTab(home)

  let arrive!: () => void
  returning = { done: new Promise<void>((resolve) => (arrive = resolve)), arrive }
  travel(target.position - top.position)
  return returning.done
}

/** What came last lies on top, and answers first. */
const isKeptOpen = ({ listeners }: Page) =>
  [...listeners.backPress].toReversed().some((keepsOpen) => keepsOpen())

/** The back key of an installed app, which has to leave the app by itself from the lowest page. */
export function pressBack(leaveApp: () => void) {
  const top = currentPage()
  if (top && isKeptOpen(top)) return
  if (pageStack.value.length > 1) void back()
  else leaveApp()
}

/** Counts the app's own pages alone: a web page in a frame leaves entries in the browser's history, too. */
function travel(steps: number) {
  const { navigation } = window
  const entry = navigation?.entries()[navigation.currentEntry!.index + steps]
  if (entry) return navigation.traverseTo(entry.key)

  // An older browser goes through those entries one by one.
  router.go(steps)
  const again = setInterval(() => (returning ? router.go(-1) : clearInterval(again)), 500)
}

/** A page below the shown one. `call` runs a method that it exposes, and waits for its answer. */
export function pageBelow(steps = 1) {
  const method = (name: string) => pageStack.value.at(-1 - steps)?.exposed?.[name]
  return {
    async call(name: string, ...values: unknown[]): Promise<{ offered: boolean; answer?: unknown }> {
      const run = method(name)
      return typeof run === 'function' ? { offered: true, answer: await run(...values) } : { offered: false }
    },
  }
}

export function setPageTitle(title: string) {
  const page = currentPage()
  if (page) page.title.value = title
}

export function usePage() {
  const page = inject(pageKey)
  if (!page) throw new Error('Only a page and the components in it can use this')
  return page
}

export const usePageQuery = () => usePage().query

/** Runs when the page is there, and each time that it is on top again. */
export function onShow(run: () => unknown) {
  const page = usePage()
  onMounted(() => page === currentPage() && run())
  watch(currentPage, (top) => top === page && run(), { flush: 'post' })
}

/** Runs when another page covers the page, and when it closes. */
export function onHide(run: () => unknown) {
  const page = usePage()
  let shown = true
  const update = (now: boolean) => {
    if (shown && !now) run()
    shown = now
  }
  watch(currentPage, (top) => update(top === page), { flush: 'post' })
  onBeforeUnmount(() => update(false))
}

/** Runs when the user goes back by the phone's key or gesture; `true` keeps the page open. */
export const onBackPress = (run: () => boolean) => listen('backPress', run)
/** Offers pull-down refresh; its mark stays until the returned promise ends. */
export const onPullDownRefresh = (run: () => unknown) => listen('pullDownRefresh', run)
/** Runs when the end of the page comes near, again and again while it brings more to show. */
export const onReachBottom = (run: () => unknown) => listen('reachBottom', run)

function listen(event: PageEvent, run: () => unknown) {
  const listeners = usePage().listeners[event]
  listeners.add(run)
  onBeforeUnmount(() => listeners.delete(run))
}

router.beforeEach(() => {
  const top = currentPage()
  // On a return the browser's state is already that of the page to return to.
  const { position } = history.state as HistoryEntry
  if (!top || position >= top.position) return true
  const staysHere = !returning && isKeptOpen(top)
  return position >= bottom && !staysHere
})

router.afterEach((to, _from, failure) => {
  if (failure) return
  const { position, entry, kind, bottom: lowest } = history.state as HistoryEntry
  const top = currentPage()
  const isReplaced = position === top?.position && entry !== top.entry
  const closesTabs = isReplaced && kind === 'relaunch'
  const route = to.meta.route as PageRoute

  let page = isReplaced ? undefined : pageStack.value.find((below) => below.position === position)
  if (isReplaced && kind === 'switchTab') page = alivePages.find((tab) => tab.route === route && route.tab)
  page ??= createPage(to, route)
  Object.assign(page, { position, entry })
  // An address that was typed in knows no bottom.
  bottom = lowest ?? (top ? bottom : position)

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

function createPage(to: RouteLocationNormalized, route: PageRoute): Page {
  return {
    id: ++pagesOpened,
    position: 0,
    route,
    query: plain(to.query),
    component: to.matched[0]!.components!.default as Component,
    title: shallowRef(),
    entrance: (history.state as HistoryEntry).entrance,
    exposed: null,
    body: null,
    listeners: {
      backPress: new Set(),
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
