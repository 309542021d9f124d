/*
 * Walks through the main tabs as a worker and as a manager: messages, orders, retries, the avatar,
 * logging out and the project filters. Several tests listen for requests as well as looking at the
 * screen, since what the page asks for shows whether a choice has counted. Such listeners are set
 * up before the tap that matters.
 */
import type { Route } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.describe('a worker', () => {
  test.use({ account: 'worker' })

  test('sees the messages in turn on home, and only one ticker runs', async ({ page }) => {
    // The page's clock must be replaced before the app loads, so that the ticker's timer is under
    // the test's control.
    await page.clock.install()
    await page.goto('/')
    const top = shown(page)
    const ticker = top.getByText(/^【.+】/)
    await expect(top.getByRole('heading', { name: '招工信息' })).toBeVisible()
    await expect(ticker).toHaveText(/^【.+】：.+/)
    const newest = await ticker.innerText()
    await page.clock.runFor(3000)
    await expect(ticker).not.toHaveText(newest)
    const second = await ticker.innerText()

    await top.getByRole('tab', { name: '我的' }).click()
    await expect(top.getByText('可提现余额')).toBeVisible()
    // Half a minute on another tab must not move the ticker on: the message found on return is the
    // one that was left.
    await page.clock.runFor(30_000)
    await top.getByRole('tab', { name: '首页' }).click()
    await expect(ticker).toHaveText(second)
  })

  test('opens an order, but not a refused one', async ({ page }) => {
    await page.goto('/#/pages/work/work')
    const top = shown(page)
    await top.getByRole('tab', { name: /^待接单/ }).click()
    await top.getByText('【07】吊装').click()
    await expect(page).toHaveURL(/work\/clockIn\?workId=\w+$/)
    await page.goBack()

    await top.getByRole('tab', { name: /^全部/ }).click()
    await top.getByText('已拒单').first().click()
    // The message alone would not prove it; the address must also still be that of the list.
    await expect(page.getByText('您已拒单，无权限查看该工单信息')).toBeVisible()
    await expect(page).toHaveURL(/work\/work$/)
  })

  test('filters the orders by the last days and by type', async ({ page }) => {
    await page.goto('/#/pages/work/work')
    const top = shown(page)
    // A count above zero means that the first list has arrived, so its request is not mistaken for
    // the filtered one below.
    await expect(top.getByText(/^全部\([1-9]/)).toBeVisible()
    await top.getByRole('button', { name: '筛选' }).click()
    await top.getByRole('button', { name: '近7日' }).click()
    const filtered = page.waitForRequest(/GetPrjWorkOrderList/)
    // Two buttons now have this name. The last one, inside the filter, applies it.
    await top.getByRole('button', { name: '筛选' }).last().click()
    const { WorkStartTime, WorkEndTime } = (await filtered).postDataJSON()
    // Seven days with both ends counted lie six days apart, as from the 11th to the 17th.
    expect(Date.parse(WorkEndTime) - Date.parse(WorkStartTime)).toBe(6 * 24 * 3600_000)
  })

  for (const { what, path, call, text } of [
    { what: 'balance', path: '/#/pages/user/user', call: /accountInfo/, text: '￥20,960.95' },
    { what: 'list of posts', path: '/', call: /RecruitPrjList$/, text: '报名截止' },
    {
      what: 'contact',
      path: '/#/pages/extend/contact/details?id=1',
      call: /NewCrmCustomerDetail$/,
      text: '客户经理',
    },
  ])
    test(`a ${what} that did not load is asked for again`, async ({ page }) => {
      // One failure is enough to bring up the button, and the request it sends goes through.
      await page.route(call, (route) => route.abort(), { times: 1 })
      await page.goto(path)
      await shown(page).getByText('重新加载').click()
      await expect(shown(page).getByText(text).first()).toBeVisible()
      await expect(shown(page).getByText('重新加载')).toBeHidden()
    })

  test('changes the avatar and looks at it', async ({ page }) => {
    await page.goto('/#/pages/user/user')
    const top = shown(page)
    await top.getByRole('button', { name: '头像' }).click()
    // Without a picture there is nothing to enlarge. The entry is expected once a file has been
    // uploaded.
    await expect(top.getByText('查看大图')).toBeHidden()
    const chooser = page.waitForEvent('filechooser')
    await top.getByRole('button', { name: '更换头像' }).click()
    await (await chooser).setFiles('public/static/online/banner.jpg')
    await expect(top.getByRole('button', { name: '头像' }).getByRole('presentation')).toHaveAttribute(
      'src',
      /files/,
    )
    await top.getByRole('button', { name: '头像' }).click()
    await top.getByRole('button', { name: '查看大图' }).click()
    await expect(page.getByText('1 / 1')).toBeVisible()
  })

  test('logs out, and the next user sees nothing of the last one', async ({ page, platform }) => {
    await page.goto('/#/pages/user/user')
    const top = shown(page)
    await expect(top.getByText('王建国')).toBeVisible()
    // The route itself resolves the promise, and the request waits until the test continues it.
    // That holds the app in the middle of logging out.
    const asking = new Promise<Route>((resolve) => page.route(/LoginOutPutByApp/, resolve))
    // The place is measured beforehand and touched by its coordinates, as a tap on the locator
    // would wait if something covered the tab.
    const { x, y } = (await top.getByRole('tab', { name: '首页' }).boundingBox())!
    await top.getByRole('button', { name: '退出登录' }).click()
    const call = await asking
    // Nobody goes on as a user who is about to be signed out.
    const visited: string[] = []
    page.on('framenavigated', (frame) => visited.push(frame.url()))
    await page.touchscreen.tap(x + 20, y + 20)
    await call.continue()
    await expect(page).toHaveURL(/login\/login$/)
    // The single navigation is the one to the log-in; the tap on the other tab has led nowhere.
    expect(visited).toHaveLength(1)
    const kept = await page.evaluate(() =>
      ['userInfo', 'token', 'refreshToken'].map((key) => localStorage.getItem(key)),
    )
    expect(kept).toEqual([null, null, null])
    expect(platform.store.sessions.list()).toEqual([])
  })
})

test.describe('a manager', () => {
  test.use({ account: 'manager' })

  test('finds own projects and sets up a new one', async ({ page }) => {
    await page.goto('/')
    const top = shown(page)
    await top.getByText('工程项目').click()
    await expect(top.getByText('普陀东礁船厂3号坞排水泵大修')).toBeVisible()
    await top.getByRole('button', { name: '全部' }).click()
    // Going back must close the choice and stay on the list, which is why it is opened again right
    // after.
    await page.goBack()
    await expect(top.getByText('我的项目')).toBeHidden()
    await top.getByRole('button', { name: '全部' }).click()
    const own = page.waitForRequest(/PrjList/)
    await top.getByText('我的项目').click()
    expect((await own).postDataJSON()).toMatchObject({ PrjOwnership: 1, PageNo: 1 })
    await top.getByText('立项', { exact: true }).last().click()
    await expect(page).toHaveURL(/subItem\/approval$/)
  })

  test('the filter of the projects counts once it is confirmed', async ({ page }) => {
    await page.goto('/')
    const top = shown(page)
    await top.getByText('工程项目').click()
    const requests: Record<string, unknown>[] = []
    page.on('request', (request) => {
      if (request.url().endsWith('PrjList')) requests.push(request.postDataJSON())
    })
    await top.getByRole('button', { name: '筛选' }).click()
    await top.getByRole('button', { name: '未开票' }).click()
    // Leaving the filter this way throws the choice away, as the unpressed button shows when it is
    // opened again.
    await page.goBack()
    await expect(top.getByRole('button', { name: '确认' })).toBeHidden()
    await top.getByRole('button', { name: '筛选' }).click()
    await expect(top.getByRole('button', { name: '未开票' })).toHaveAttribute('aria-pressed', 'false')
    await top.getByRole('button', { name: '未开票' }).click()
    await top.getByRole('button', { name: '确认' }).click()
    await expect.poll(() => requests.at(-1)).toMatchObject({ InvoiceStatus: ['0'], PageNo: 1 })
    // Exactly one request carried an invoice status, so neither the dropped choice nor the tap
    // before confirming sent anything.
    expect(requests.filter(({ InvoiceStatus }) => (InvoiceStatus as string[]).length)).toHaveLength(1)
  })
})
