import { computed, onActivated, onBeforeUnmount, onDeactivated, onMounted, watch } from 'vue'
import { alivePages, currentPage, usePage } from './pageStack'
import type { Page, PageEvent } from './pageStack'
import { isInApp } from './presence'

const shownPage = computed(() => (isInApp.value ? currentPage() : undefined))

/** Runs when the page is there, each time that it is on top again, and when the user comes back to the app. */
export function onShow(run: () => unknown) {
  const page = usePage()
  onMounted(() => page === shownPage.value && run())
  watch(shownPage, (shown) => shown === page && run(), { flush: 'post' })
}

/** Runs when another page covers the page, when the user leaves the app, and when the page closes. */
export function onHide(run: () => unknown) {
  const page = usePage()
  let isShown = true
  const update = (now: boolean) => {
    if (isShown && !now) run()
    isShown = now
  }
  watch(shownPage, (shown) => update(shown === page), { flush: 'post' })
  onBeforeUnmount(() => update(false))
}

/** Runs when the user goes back, by the page's arrow, the phone's key or its gesture; `true` keeps the page open. */
export const onBackPress = (run: () => boolean) => listen('backPress', run)
/** Offers pull-down refresh; its mark stays until the returned promise ends. */
export const onPullDownRefresh = (run: () => unknown) => listen('pullDownRefresh', run)
/** Runs when the page was pulled down, before it refreshes: only then, not when it refreshes for another reason. */
export const onPullDown = (run: () => unknown) => listen('pullDown', run)
/** Loads anew what the page shows, as after a pull-down. */
export const refreshPage = ({ listeners }: Page) =>
  Promise.all([...listeners.pullDownRefresh].map((run) => run()))
/** Runs when the end of the page comes near, again and again while it brings more to show. */
export const onReachBottom = (run: () => unknown) => listen('reachBottom', run)
/** Asked before the app loads anew: `true` when the page would lose input. */
export const onReload = (losesInput: () => boolean) => listen('reload', losesInput)
export const hasInputToLose = () =>
  alivePages.some(({ listeners }) => [...listeners.reload].some((losesInput) => losesInput()))

/** A part that is kept alive out of view hears nothing. */
function listen(event: PageEvent, run: () => unknown) {
  const listeners = usePage().listeners[event]
  const begin = () => void listeners.add(run)
  const end = () => void listeners.delete(run)
  begin()
  onActivated(begin)
  onDeactivated(end)
  onBeforeUnmount(end)
}

/** Asks a page for more when its end is near: after it was scrolled or touched, and after it has loaded rows. */
export function lookForEnd(page: Page) {
  const { body, listeners } = page
  const isNear = body && body.scrollHeight - body.scrollTop - body.clientHeight < 100
  if (isNear && page === currentPage()) for (const run of listeners.reachBottom) run()
}

/** While the work runs, the page stays open and nothing in it can be touched. */
export async function keepPage<Result>({ listeners, running }: Page, work: () => Promise<Result>) {
  const staysOpen = () => true
  listeners.backPress.add(staysOpen)
  running.value++
  try {
    return await work()
  } finally {
    listeners.backPress.delete(staysOpen)
    running.value--
  }
}

/** Waits until nothing runs in the shown page: what runs there may go back, and must not close a page that came meanwhile. */
export async function whenIdle() {
  const isIdle = () => !currentPage()?.running.value
  if (!isIdle()) await new Promise((resolve) => watch(isIdle, resolve, { once: true }))
}
