import type { AddressInfo } from 'node:net'
import { createAdaptorServer } from '@hono/node-server'
import { test as base } from '@playwright/test'
import type { Browser, Locator, Page, Route } from '@playwright/test'
import { trialAccounts } from '../server/subjects/account/people'
import { createSite } from '../server/site'
import type { PlatformOptions } from '../server/core/subject'
import { startPlatform } from '../server/testClient'

export { expect } from '@playwright/test'

const accounts = {
  manager: trialAccounts[0],
  constructionManager: trialAccounts[1],
  worker: trialAccounts[2],
  secondWorker: trialAccounts[3],
  /** Has no company yet. */
  newcomer: trialAccounts[4],
}

interface Fixtures {
  /** Who is signed in when the test starts; nobody without it. */
  account: keyof typeof accounts | undefined
  platformOptions: Partial<PlatformOptions>
  /** A platform of the test's own, with its seed. */
  platform: ReturnType<typeof startPlatform> & { url: string }
}

export const test = base.extend<Fixtures>({
  account: [undefined, { option: true }],
  platformOptions: [{}, { option: true }],

  platform: async ({ platformOptions }, use) => {
    const platform = startPlatform(platformOptions)
    const server = createAdaptorServer(createSite(platform, 'node_modules/.cache/app'))
    await new Promise<void>((resolve) => server.listen(0, resolve))
    await use({ ...platform, url: `http://localhost:${(server.address() as AddressInfo).port}` })
    if ('closeAllConnections' in server) server.closeAllConnections()
    server.close()
  },

  context: async ({ context }, use) => {
    if (process.env.OLD_PHONE) await context.addInitScript(forgetNewFunctions)
    await use(context)
  },

  page: async ({ page }, use) => {
    tapAsFingersDo(page)
    await use(page)
    // Calls that are still under way end with the test, and fail none.
    await page.unrouteAll({ behavior: 'ignoreErrors' })
  },

  baseURL: ({ platform }, use) => use(platform.url),

  storageState: async ({ platform, account }, use) => {
    await use(account ? await signedIn(platform, accounts[account].phone) : undefined)
  },
})

const lastTaps = new WeakMap<Page, { x: number; y: number; time: number }>()

/** A finger rests before it taps where it has just tapped: the app takes what comes quicker for a slip, and does nothing. */
function tapAsFingersDo(page: Page) {
  const locators = Object.getPrototypeOf(page.locator('body')) as Pick<Locator, 'tap' | 'click'>
  if (Object.hasOwn(locators, 'isPatient')) return
  Object.assign(locators, { isPatient: true })
  for (const kind of ['tap', 'click'] as const) {
    const tap = locators[kind]
    locators[kind] = async function (this: Locator, options) {
      // What the page draws anew meanwhile is found again below.
      await this.scrollIntoViewIfNeeded(options).catch(() => {})
      const { x = 0, y = 0, width = 0, height = 0 } = (await this.boundingBox(options)) ?? {}
      const middle = { x: x + width / 2, y: y + height / 2 }
      const last = lastTaps.get(this.page())
      const isNear = last && Math.hypot(middle.x - last.x, middle.y - last.y) < 40
      const rest = isNear ? last.time + 300 - Date.now() : 0
      if (rest > 0) await new Promise((resolve) => setTimeout(resolve, rest))
      await tap.call(this, options)
      lastTaps.set(this.page(), { ...middle, time: Date.now() })
    }
  }
}

/** Leaves the browser what the oldest ones have in which the app runs: Chromium 106 and those of iOS 16.4. */
function forgetNewFunctions() {
  const newer: [object, string[]][] = [
    [window, ['navigation']],
    [Array, ['fromAsync']],
    [Array.prototype, ['toReversed', 'toSorted', 'toSpliced', 'with']],
    [Map, ['groupBy']],
    [Object, ['groupBy']],
    [Promise, ['try', 'withResolvers']],
    [Set.prototype, ['difference', 'intersection', 'isSubsetOf', 'symmetricDifference', 'union']],
    [URL, ['canParse', 'parse']],
  ]
  for (const [holder, names] of newer) for (const name of names) Reflect.deleteProperty(holder, name)
}

/** What the phone of a signed-in user has stored. */
async function signedIn(platform: Fixtures['platform'], phoneNumber: string) {
  const { accessToken, refreshToken } = await platform.signIn(phoneNumber)
  const { data: userInfo } = await platform.call('POST USER authApi/auth/GetUserInfo', {}, accessToken)
  const localStorage = Object.entries({ token: accessToken, refreshToken, userInfo }).map(
    ([name, value]) => ({ name, value: JSON.stringify(value) }),
  )
  return { cookies: [], origins: [{ origin: platform.url, localStorage }] }
}

/** The phone of another user. */
export async function openPhone(browser: Browser, platform: Fixtures['platform'], phoneNumber: string) {
  const context = await browser.newContext({ storageState: await signedIn(platform, phoneNumber) })
  const page = await context.newPage()
  tapAsFingersDo(page)
  return page
}

/** The page on top; those below it stay in the document. */
export const shown = (page: Page) => page.locator('.page:not(.covered, .page-leave-active)')

/** The button with that very name on the page on top. */
export const button = (page: Page, name: string | RegExp) =>
  shown(page).getByRole('button', { name, exact: true })

/** For `page.route`: the server does what it is asked, but its reply gets lost on the way. */
export async function loseReply(route: Route) {
  await route.fetch()
  await route.abort()
}

/** Shows what lies behind the right end of the row with that text. */
export async function swipeLeft(page: Page, name: string) {
  const { x, y } = (await shown(page).getByText(name).boundingBox())!
  await drag(
    page,
    [150, 100, 50, 0].map((distance) => ({ x: x + distance, y })),
  )
}

/** Pulls the page down, which refreshes it. */
export const pullDown = (page: Page) =>
  drag(
    page,
    [400, 440, 500, 560].map((y) => ({ x: 200, y })),
  )

/** Moves a finger, once the page is there: on its way in it takes no touch. */
export async function drag(page: Page, way: { x: number; y: number }[]) {
  await page.locator('.page-enter-active, .page-leave-active').first().waitFor({ state: 'detached' })
  const touch = await page.context().newCDPSession(page)
  for (const [index, point] of way.entries())
    await touch.send('Input.dispatchTouchEvent', {
      type: index ? 'touchMove' : 'touchStart',
      touchPoints: [point],
    })
  await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] })
}
