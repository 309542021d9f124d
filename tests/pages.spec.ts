/*
 * Checks how the app stacks pages on one another and keeps that stack in step with the browser's
 * history, over back, forward, reload and failed loads. Most tests start at /dev/stack, a page
 * that can open itself again, so its title tells the depth and its note tells whether input or a
 * record survived. The shown page is the one on top, while a count of .page elements also includes
 * those below it. Several tests act in the middle of a navigation on purpose, so the order of
 * their steps matters.
 */
import type { Page, Route } from '@playwright/test'
import { expect, pullDown, shown, test } from './fixtures'

test.use({ account: 'worker' })

const title = (page: Page) => shown(page).getByRole('heading')
const arrow = (page: Page) => shown(page).getByRole('button', { name: '返回' })

test('a browser that is too old for the app gets a page that says what to do', async ({ page }) => {
  // The init script runs before any script of the page, so the app's check finds every CSS feature
  // missing from the start.
  await page.addInitScript(() => (CSS.supports = () => false))
  await page.goto('/', { waitUntil: 'commit' })
  await expect(page.getByRole('heading')).toHaveText('手机的浏览组件版本过低，无法打开 Quorrin')
})

test('the same page opens above itself, and each keeps its input', async ({ page }) => {
  // A locator is looked up anew at each use, so this one constant means whichever page is on top
  // at that moment.
  const top = shown(page)
  await page.goto('/#/dev/stack')
  await top.getByLabel('备注').fill('甲 & 50%')
  await top.getByText('再开一页').click()
  await expect(top.getByRole('heading')).toHaveText('第 2 页')
  await expect(top.getByLabel('备注')).toHaveValue('')
  await top.getByLabel('备注').fill('乙')
  await top.getByText('再开一页').click()
  await expect(top.getByRole('heading')).toHaveText('第 3 页')

  await page.goBack()
  await expect(top.getByLabel('备注')).toHaveValue('乙')
  // The page was shown, covered by the third one and shown again, and it lists these events in
  // that order.
  await expect(top.getByText('show hide show')).toBeVisible()
  await top.getByText('把备注交给下面的页').click()
  await expect(top.getByRole('heading')).toHaveText('第 1 页')
  await expect(top.getByLabel('备注')).toHaveValue('乙')
})

test('a page can refuse the back key, and the address stays', async ({ page }) => {
  const top = shown(page)
  await page.goto('/#/dev/stack')
  await top.getByText('再开一页').click()
  await top.getByRole('switch').click()
  await page.goBack()
  // The browser has already stepped back when the page refuses, so the address has to be put right
  // again; depth=2 proves that it was.
  await expect(page).toHaveURL(/depth=2/)
  await expect(top.getByRole('heading')).toHaveText('第 2 页')
  await top.getByRole('switch').click()
  await page.goBack()
  await expect(top.getByRole('heading')).toHaveText('第 1 页')
})

test('from a page that is alone, back leads home', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByRole('button', { name: '返回' }).click()
  await expect(page).toHaveURL(/home\/home$/)
  await expect(shown(page).getByRole('tab', { name: '首页', selected: true })).toBeVisible()
})

test('the pages that a tab closed do not come back', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByText('再开一页').click()
  await shown(page).getByText('到工单').click()
  await expect(page).toHaveURL(/work\/work$/)
  // history.back() returns before the step is done, unlike page.goBack(), so the tap on the tab
  // can come while it is still under way.
  await page.evaluate(() => history.back())
  await shown(page).getByRole('tab', { name: '首页' }).click()
  await expect(page).toHaveURL(/home\/home$/)
  // A stack page that had come back would raise this count.
  await expect(page.locator('.page')).toHaveCount(2)
})

test('pulling a page down refreshes it', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await expect(shown(page).getByText('事件')).toBeVisible()
  await pullDown(page)
  await expect(shown(page).getByText('show refresh')).toBeVisible()
})

test('a page gets the record that it was opened with, and keeps it over a reload', async ({ page }) => {
  await page.goto('/#/dev/stack')
  // The first note has characters that an address would have to encode, the second is far too long
  // for one. The page shows the first 12 characters: all 7 of the first note, and 12 of the
  // 600,000 of the second.
  for (const note of ['甲 & 50%', '长'.repeat(600_000)]) {
    await shown(page).getByLabel('备注').fill(note)
    await shown(page).getByText('再开一页').click()
    await expect(shown(page).getByText(note.slice(0, 12), { exact: true })).toBeVisible()
    await page.goBack()
  }
  // The loop ended one step back, so this returns to the page opened with the long note, and the
  // reload has to cope with that one.
  await page.goForward()
  await page.reload()
  await expect(title(page)).toHaveText('第 2 页')
})

test('after a reload the arrow leads to the page below, which opens anew', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByLabel('备注').fill('甲')
  for (const depth of [2, 3]) {
    await shown(page).getByText('再开一页').click()
    await expect(title(page)).toHaveText(`第 ${depth} 页`)
  }
  await page.reload()
  await expect(title(page)).toHaveText('第 3 页')
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 2 页')
  // The note was typed on page 1 and handed on, so page 2, built anew after the reload, can show
  // it only if its record was kept.
  await expect(shown(page).getByText('甲')).toBeVisible()
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 1 页')
  // Nothing lies below page 1, so the arrow leads home.
  await arrow(page).click()
  await expect(page).toHaveURL(/home\/home$/)
})

test('one step back stays one, however long the page below takes to load', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByText('再开一页').click()
  await expect(title(page)).toHaveText('第 2 页')
  await shown(page).getByText('打开表单').click()
  await expect(shown(page).getByLabel('姓名')).toHaveValue('王建国')
  // After the reload the code of the page below has to be fetched again, and this holds it back
  // for 1.2 seconds. The single tap on the arrow must still end at page 2 and not run on to page
  // 1.
  await page.route('**/StackPage*.js', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1200))
    await route.continue()
  })
  await page.reload()
  await expect(shown(page).getByLabel('姓名')).toHaveValue('王建国')
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 2 页')
})

test('a page that opens or closes another while a refused step back is undone has the right one below', async ({
  page,
}) => {
  await page.goto('/#/dev/stack')
  for (const depth of [2, 3]) {
    await shown(page).getByText('再开一页').click()
    await expect(title(page)).toHaveText(`第 ${depth} 页`)
  }
  // From here on page 3 refuses to be left by the back key.
  await shown(page).getByRole('switch').click()
  /** Goes back, and taps before the browser is at the page again. */
  const goBackAndTap = (...controls: string[]) =>
    page.evaluate((selectors) => {
      const tap = () => {
        const top = document.querySelector('.page:not(.covered)')!
        for (const selector of selectors) top.querySelector<HTMLElement>(selector)!.click()
      }
      // The listener is set before the step back, so it cannot miss the change. It runs once, so a
      // later change of the address, such as the one that undoes the step, does not tap again.
      addEventListener('hashchange', tap, { once: true })
      history.back()
    }, controls)
  await goBackAndTap('.van-cell--clickable')
  await expect(title(page)).toHaveText('第 4 页')
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 3 页')
  // The controls are tapped in this order within one turn: the switch stops the refusal, then the
  // arrow closes page 3. Pages 1 and 2 remain, which gives the count of 2.
  await goBackAndTap('[role=switch]', '.back')
  await expect(title(page)).toHaveText('第 2 页')
  await expect(page.locator('.page')).toHaveCount(2)
})

/** Taps on page after page, quicker than a test can from outside. */
const tapUntil = (page: Page, target: string, lastTitle: string) =>
  page.evaluate(
    async ([name, last]) => {
      // Each round looks up the top page, stops if its title is the last one wanted, and otherwise
      // taps the control with the given name. If that title never comes, the loop runs until the
      // test times out.
      for (;;) {
        const top = document.querySelector('.page:not(.covered, .page-leave-active)')!
        if (top.querySelector('h1')!.textContent === last) return
        const controls = [...top.querySelectorAll<HTMLElement>('button, .van-cell')]
        // The arrow is found by its label and a cell by its text, so the name is compared with
        // both and has to match one in full.
        controls.find((control) => [control.ariaLabel, control.textContent].includes(name))!.click()
        // Waits until the tapped page is covered, is leaving or is gone. Without this the next
        // round could find the same page on top and tap it twice.
        while (!top.matches('.covered, .page-leave-active') && top.isConnected)
          await new Promise(requestAnimationFrame)
      }
    },
    [target, lastTitle] as const,
  )

test('back leads through more pages than the browser remembers', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await expect(title(page)).toHaveText('第 1 页')
  // Chromium, for one, keeps about 50 history entries for a tab, so 60 pages push the oldest out
  // and the way back to page 1 cannot rest on the history alone.
  await tapUntil(page, '再开一页', '第 60 页')
  await tapUntil(page, '返回', '第 1 页')
  await expect(page.locator('.page')).toHaveCount(1)
})

test('a page that the browser has forgotten keeps its address and its record over a reload', async ({
  page,
}) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByLabel('备注').fill('甲')
  await tapUntil(page, '再开一页', '第 60 页')
  // Page 2 is among the entries that were pushed out, so its address and note must have been
  // restored by the app for the reload to bring them back.
  await tapUntil(page, '返回', '第 2 页')
  await page.reload()
  await expect(title(page)).toHaveText('第 2 页')
  await expect(shown(page).getByText('甲')).toBeVisible()
})

test.describe('with animations', () => {
  // Animations have to run here, as a page that vanished at once would leave no time for a second
  // tap.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } })

  test('a second tap on the arrow closes no second page', async ({ page }) => {
    await page.goto('/#/dev/stack')
    for (const depth of [2, 3]) {
      await shown(page).getByText('再开一页').click()
      await expect(title(page)).toHaveText(`第 ${depth} 页`)
    }
    // The arrow is measured only after the page has stopped sliding in, or the point would be
    // wrong.
    await expect(page.locator('.page-enter-active')).toHaveCount(0)
    const { x, y } = (await arrow(page).boundingBox())!
    // Slow enough for a busy machine to tap while the page slides.
    await page.addStyleTag({ content: '.page-leave-active { animation-duration: 3s !important }' })
    // The mouse clicks a fixed point, since a locator would first wait for the moving arrow to
    // come to rest. The first click closes page 3; the other two fall while it slides out and must
    // not close page 2.
    for (let tap = 0; tap < 3; tap++) await page.mouse.click(x + 10, y + 10)
    await expect(page.locator('.page')).toHaveCount(2)
    await expect(title(page)).toHaveText('第 2 页')
  })
})

test('a page that fails says so, and can be left', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await shown(page).getByText('打开有错的页面').click()
  await expect(shown(page).getByText('页面打开失败')).toBeVisible()
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 1 页')
})

test('a page whose code is gone opens in the new version of the app when there is one, or can be tried again', async ({
  page,
}) => {
  let isGone = true
  // The wait starts before the page is opened, so the answer cannot be missed. It matches a fetch
  // of the start page, which is how the app asks whether there is a new version, and not the
  // navigation itself.
  const answered = page.waitForResponse(
    (response) => response.request().resourceType() === 'fetch' && new URL(response.url()).pathname === '/',
  )
  const loads: string[] = []
  page.on('request', (request) => request.isNavigationRequest() && loads.push(request.url()))
  await page.route('**/FormPage*.js', (route) => (isGone ? route.fulfill({ status: 404 }) : route.continue()))
  await page.goto('/#/dev/stack')
  await shown(page).getByText('打开表单').click()
  await expect(shown(page).getByText('页面打开失败')).toBeVisible()
  await (await answered).finished()
  // The start page came back unchanged, so there is no new version and the app must not have
  // loaded a second time.
  expect(loads).toHaveLength(1)
  // A new version has the same helpers of the build, and another app.
  const start = (await (await page.request.get('/')).text()).replace(/first-[\w-]+\.js/, 'first-new.js')
  // Navigations still get the real start page, while the app's own question gets the one with
  // another script name and so sees a new version.
  const asksForVersion = (route: Route) =>
    route.request().isNavigationRequest() ? route.continue() : route.fulfill({ body: start })
  await page.route((url) => url.pathname === '/', asksForVersion)
  await arrow(page).click()
  await shown(page).getByText('打开表单').click()
  // The second load is the app moving to the new version. The code is still missing after it, so
  // the error must show again; a reload after each failure would go round without end.
  await expect.poll(() => loads.length).toBe(2)
  await expect(page).toHaveURL(/dev\/form$/)
  await expect(shown(page).getByText('页面打开失败')).toBeVisible()

  isGone = false
  await shown(page).getByRole('button', { name: '重试' }).click()
  await expect(shown(page).getByLabel('姓名')).toHaveValue('王建国')
  // The retry fetched the code without loading the app again, so the count stays at 2.
  expect(loads).toHaveLength(2)
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 1 页')
})

test('a page can be tried again in browsers that never ask a second time for code that failed', async ({
  page,
}) => {
  await page.goto('/#/dev/stack')
  await expect(title(page)).toHaveText('第 1 页')
  // Goes on failing until the app has loaded anew.
  await page.route('**/FormPage*.js', (route) => route.abort())
  await shown(page).getByText('打开表单').click()
  const retry = shown(page).getByRole('button', { name: '重试' })
  await retry.waitFor()
  // Requests for the code fail until the browser is at a new document, so the retry can succeed
  // only by loading the app anew. The listener is set before the tap so that it hears that
  // navigation.
  page.once('framenavigated', () => page.unroute('**/FormPage*.js'))
  await retry.click()
  await expect(shown(page).getByLabel('姓名')).toHaveValue('王建国')
  await arrow(page).click()
  await expect(title(page)).toHaveText('第 1 页')
})

test('a page can be tried again when the table of all pages was missing', async ({ page }) => {
  // Without the table the app cannot tell which code belongs to the address. After the retry the
  // title is checked too, not just the content.
  let isOffline = true
  await page.route('**/routes-*.js', (route) => (isOffline ? route.abort() : route.continue()))
  await page.goto('/#/dev/form')
  await expect(shown(page).getByText('页面打开失败')).toBeVisible()
  isOffline = false
  await shown(page).getByRole('button', { name: '重试' }).click()
  await expect(shown(page).getByLabel('姓名')).toHaveValue('王建国')
  await expect(page).toHaveTitle('表单')
})

test('a page hears that the user comes back from another app, but not from a chooser of this one', async ({
  page,
}) => {
  const turnTo = (state: string) =>
    page.evaluate((visibility) => {
      // The property is laid over the browser's own on this document. It has to be configurable,
      // or the second call could not define it again.
      Object.defineProperty(document, 'visibilityState', { value: visibility, configurable: true })
      document.dispatchEvent(new Event('visibilitychange'))
    }, state)
  await page.goto('/#/dev/stack')
  await expect(title(page)).toBeVisible()
  await turnTo('hidden')
  await turnTo('visible')
  await expect(shown(page).getByText('show hide show', { exact: true })).toBeVisible()

  // The wait for the chooser begins before the tap that opens it, or the event could be over
  // already.
  const chooser = page.waitForEvent('filechooser')
  await shown(page).getByText('选择文件').click()
  await chooser
  await turnTo('hidden')
  await turnTo('visible')
  // The old text is still there, so the check below could pass before a wrong event was drawn. One
  // frame gives it time to appear, and the exact match would then fail on the longer list.
  await page.evaluate(() => new Promise(requestAnimationFrame))
  await expect(shown(page).getByText('show hide show', { exact: true })).toBeVisible()
})
