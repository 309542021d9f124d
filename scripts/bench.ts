/*
 * Measures how quickly the app loads and reacts, and prints each figure beside its budget.
 * Platform and site run in this process, so the script can sign accounts in and add records
 * straight to the store while Chromium visits over localhost. The order counts: first visits and
 * memory are measured on the trial data, and only then is the store filled for the long lists. A
 * figure above its budget is marked OVER, which does not change the exit code.
 */
import type { AddressInfo } from 'node:net'
import { createAdaptorServer } from '@hono/node-server'
import { chromium } from '@playwright/test'
import type { Browser, Page } from '@playwright/test'
import { trialAccounts } from '../server/subjects/account/people'
import { createSite } from '../server/site'
import { startPlatform } from '../server/testClient'

const platform = startPlatform()
const server = createAdaptorServer(createSite(platform))
// Port 0 lets the system choose a free one, which can be read only once the server listens.
await new Promise<void>((resolve) => server.listen(0, resolve))
const url = `http://localhost:${(server.address() as AddressInfo).port}`

/** A phone that has never opened the app, and the compressed size of the scripts and styles that its first page loads. */
async function firstVisit(browser: Browser, phoneNumber?: string) {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
  })
  // Without a phone number there are no tokens, and the visit shows the app as a signed-out user
  // gets it.
  const pair = phoneNumber && (await platform.signIn(phoneNumber))
  if (pair) {
    // Runs before the page's own scripts on each load, so the app finds the tokens when it starts.
    await context.addInitScript((tokens) => {
      localStorage.setItem('token', JSON.stringify(tokens.accessToken))
      localStorage.setItem('refreshToken', JSON.stringify(tokens.refreshToken))
    }, pair)
  }
  const page = await context.newPage()
  const sizes: Promise<number>[] = []
  page.on('requestfinished', (request) => {
    if (['script', 'stylesheet'].includes(request.resourceType()))
      sizes.push(request.sizes().then(({ responseBodySize }) => responseBodySize))
  })
  await page.goto(url)
  await page.waitForLoadState('networkidle')
  // Sizes are promises, as each is asked for when its request ends; they are summed after the
  // network has gone quiet.
  const bytes = (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0)
  return { page, kilobytes: bytes / 1024 }
}

/** Milliseconds from a tap on home to the frame that shows the rows of the page it opens. */
const openingTime = (page: Page) =>
  page.evaluate(async () => {
    const tile = document.querySelector<HTMLElement>('.van-grid-item__content')!
    const start = performance.now()
    tile.click()
    // Looks once per frame. Home itself must show no `article`, or the loop would end at once. The
    // clock runs inside the page, which leaves out the messages between script and browser.
    while (!document.querySelector('.page:not(.covered) article')) {
      await new Promise(requestAnimationFrame)
    }
    return performance.now() - start
  })

/** Milliseconds from a tap until the page that it leads to has been drawn. */
const tapTime = (page: Page, target: string) =>
  page.evaluate(async (selector) => {
    // Leaves out a page that is on its way out, so that after going back the one beneath it is
    // found.
    const shown = '.page:not(.covered, .page-leave-active)'
    const left = document.querySelector(shown)
    const start = performance.now()
    left!.querySelector<HTMLElement>(selector)!.click()
    // Compares elements, not addresses: the wait ends when another page is on top. The timeout
    // lets the app work between two looks.
    while (document.querySelector(shown) === left) await new Promise((resolve) => setTimeout(resolve))
    // A timeout set within a frame's callback runs after that frame, so the drawing is counted
    // too.
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
    return performance.now() - start
  }, target)

/**
 * Sorts a copy and takes the middle: 90, 40, 60, 200, 50 gives 60, so one slow round does not
 * decide. An even count gives the upper of the two middle values.
 */
const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!

/** The first opening of a project, on a phone four times slower than this machine and over slow 4G. */
async function firstProject(browser: Browser) {
  const { page } = await firstVisit(browser, trialAccounts[0].phone)
  const session = await page.context().newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
  // Set after the first visit, which therefore loads at full speed. Throughput is in bytes per
  // second: 180,000 are 1.44 Mbit/s.
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 180_000,
    uploadThroughput: 84_000,
  })
  // Only the part after `#` differs, so the app changes pages without loading again.
  await page.goto(`${url}/#/pages/project/project`)
  await page.locator('.page:not(.covered) article').first().waitFor()
  // The user looks for the project.
  await page.waitForTimeout(1500)
  return tapTime(page, 'article')
}

/** Opens and leaves a project in a list of 1,000. */
async function overLongList(page: Page) {
  await page.goto(`${url}/#/pages/project/project`)
  await page.evaluate(async () => {
    // Scrolling to the end makes the list fetch more. The store must hold at least 1,000 projects
    // for this user, or the loop does not end.
    while (document.querySelectorAll('article').length < 1000) {
      const body = document.querySelector('.page:not(.covered) .page-body')!
      body.scrollTo(0, body.scrollHeight)
      await new Promise(requestAnimationFrame)
    }
  })
  const opening: number[] = []
  const leaving: number[] = []
  for (let round = 0; round < 5; round++) {
    opening.push(await tapTime(page, 'article'))
    // Lets the change of pages finish, so that its work does not fall into the next measurement.
    await page.waitForTimeout(600)
    leaving.push(await tapTime(page, '.back'))
    await page.waitForTimeout(600)
  }
  return { opening: median(opening), leaving: median(leaving) }
}

/** Seconds until an address book of 2,000 contacts is whole, from the tap on its tab. */
async function addressBookTime(page: Page) {
  await page.goto(`${url}/#/pages/home/home`)
  const tab = page.getByRole('tab', { name: '通讯录' })
  await tab.waitFor()
  const start = performance.now()
  await tab.click()
  // Matches 2000 to 2999, as the account's earlier contacts count along with the 2,000 added.
  await page.getByText(/^2\d{3}位联系人$/).waitFor()
  return (performance.now() - start) / 1000
}

async function heapSize(page: Page) {
  const session = await page.context().newCDPSession(page)
  // Without this, garbage not yet collected would pass for growth.
  await session.send('HeapProfiler.collectGarbage')
  return (await session.send('Runtime.getHeapUsage')).usedSize
}

async function openAndClose(page: Page, times: number) {
  const pages = page.locator('.page')
  // Positions count from 0, so the number of pages open now is the position of the next: with one
  // open, `nth(1)` is the new page. Waiting until it is detached keeps rounds from overlapping.
  const open = await pages.count()
  for (let round = 0; round < times; round++) {
    await page.evaluate(() => (location.hash = '#/pages/subItem/parent?prId=1'))
    await pages.nth(open).waitFor()
    await page.evaluate(() => history.back())
    await pages.nth(open).waitFor({ state: 'detached' })
  }
}

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM })
const login = await firstVisit(browser)
const firstOpening = await firstProject(browser)
const home = await firstVisit(browser, trialAccounts[0].phone)
// By the time that a user has looked at home, the next pages are loaded.
await home.page.waitForTimeout(3000)
const opening = await openingTime(home.page)
await home.page.goBack()
// Only home may remain, as `openAndClose` takes the pages it finds as its base.
await home.page.locator('.page').nth(1).waitFor({ state: 'detached' })
// What the browser compiles and caches at first is no growth: it settles after some 200 pages.
await openAndClose(home.page, 200)
const before = await heapSize(home.page)
await openAndClose(home.page, 100)
/**
 * Growth in percent: from 20 MB to 21 MB is 5.
 */
const growth = ((await heapSize(home.page)) / before - 1) * 100

const [user] = platform.store.users.list({ phone: trialAccounts[0].phone })
const [membership] = platform.store.teamMembers.list({ userId: user!.id })
const project = platform.store.projects.get(membership!.prjInfoId)
// Each copied project gets a membership with its own `prjInfoId`, which ties it to the user. This
// waits until here so that the earlier figures come from short lists.
for (let count = 0; count < 1000; count++) {
  const { prjInfoId } = platform.store.projects.add({ ...project })
  platform.store.teamMembers.add({ ...membership!, prjInfoId })
}
const [contact] = platform.store.contacts.list({ ownerId: user!.id })
for (let count = 0; count < 2000; count++) platform.store.contacts.add({ ...contact! })
const overList = await overLongList(home.page)
const addressBook = await addressBookTime(home.page)
await browser.close()
server.close()

const rows: [measured: string, value: number, budget: number, unit: string][] = [
  ['log-in page, scripts and styles', login.kilobytes, 120, 'KB gzip'],
  ['home, scripts and styles', home.kilobytes, 120, 'KB gzip'],
  ['from a tap to the page it opens', opening, 100, 'ms'],
  ['first project, slow phone and 4G', firstOpening, 500, 'ms'],
  ['opening a page over 1,000 rows', overList.opening, 100, 'ms'],
  ['leaving it', overList.leaving, 100, 'ms'],
  ['an address book of 2,000 contacts', addressBook, 2, 's'],
  ['memory after 100 opened pages', growth, 10, '% more'],
]
for (const [measured, value, budget, unit] of rows) {
  // A value equal to its budget is still within.
  const verdict = value <= budget ? 'within' : 'OVER'
  console.log(`${measured.padEnd(34)}${value.toFixed(1).padStart(8)} ${unit.padEnd(9)}${verdict} ${budget}`)
}
// Ends the process even if something in the platform would keep it running.
process.exit()
