/*
 * Covers the pages that show something foreign in a frame: the face check, the map and documents.
 * `frame` is for taps and expectations within it, while `service` gives the frame itself, in which
 * code can be run and the address changed. A result travels from the frame to the app and from
 * there to the platform, so the tests look at who sent a message, what was stored and where the
 * app went afterwards. Routes that abort or hold a request show what happens while storing fails
 * or takes its time.
 */
import type { Page, Route } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const frame = (page: Page) => shown(page).frameLocator('iframe')
/**
 * Unlike a locator this looks just once, among the frames that exist at the moment of the call, so
 * the service has to be loaded before.
 */
const service = (page: Page) => page.frames().find((other) => other.url().includes('face/print'))!
const home = /home\/home$/

test.describe('the face check', () => {
  test.beforeEach(async ({ page }) => {
    await page.goto('/#/dev/web')
    await shown(page).getByText('人脸识别').tap()
    await expect(frame(page).getByRole('button', { name: '识别成功' })).toBeVisible()
  })

  for (const { outcome, isRealNameCheck } of [
    { outcome: '识别成功', isRealNameCheck: 1 },
    { outcome: '识别失败', isRealNameCheck: 0 },
  ]) {
    test(`ends at home: ${outcome}`, async ({ page, platform }) => {
      await frame(page).getByRole('button', { name: outcome }).tap()
      await expect(page).toHaveURL(home)
      // The platform must know the result by the time home is open. The copy in the browser may
      // follow a little later, hence the polling below.
      expect(platform.store.users.get('1').isRealNameCheck).toBe(isRealNameCheck)
      const stored = () => page.evaluate(() => JSON.parse(localStorage.getItem('userInfo')!).isRealNameCheck)
      await expect.poll(stored).toBe(isRealNameCheck)
    })
  }

  test('cannot be passed by another page or with other tokens', async ({ page, platform }) => {
    const [check] = platform.store.faceChecks.list()
    // The check is marked as passed, which makes its tokens good for saving. If nothing is saved,
    // that is due to the sender and not to the tokens.
    const { verifyToken, accessToken } = platform.store.faceChecks.change(check!.verifyToken, {
      isPassed: true,
    })
    const saved: string[] = []
    page.on('request', (request) => request.url().includes('saveResult') && saved.push(request.url()))

    await page.evaluate(() => {
      document.body.append(Object.assign(document.createElement('iframe'), { name: 'stranger' }))
    })
    const message = { action: 'verifyToken', data: { verifyToken, accessToken } }
    // In the main frame `parent` is the window itself, so the app receives the good tokens once
    // from its own page and once from a frame that isn't the service.
    for (const window of [page.mainFrame(), page.frame('stranger')!])
      await window.evaluate((sent) => parent.postMessage(sent, '*'), message)
    // Now the sender is right and the tokens are not those of this check, so the message has to be
    // ignored as well.
    await service(page).evaluate(() =>
      parent.postMessage({ action: 'verifyToken', data: { verifyToken: 'a', accessToken: 'b' } }, '*'),
    )
    // That something does not happen can't be awaited, so the app gets a moment in which it could
    // have reacted.
    await page.waitForTimeout(300)
    expect(saved).toEqual([])
    await expect(page).toHaveURL(/livextend\/face$/)
  })

  test('is left by the bar, wherever the service has gone in its frame', async ({ page }) => {
    // Moving on inside the frame adds a step to the history that the frame shares with the page.
    // Going back by a single step would undo just that, while the bar has to leave the page.
    await service(page).evaluate(() => (location.href += '&step=2'))
    await service(page).waitForURL(/step=2/)
    await shown(page).getByRole('button', { name: '返回' }).tap()
    await expect(page).toHaveURL(/dev\/web$/)
  })
})

test('the platform verifies nobody whom the face service has not seen', async ({ platform }) => {
  const { accessToken } = await platform.signIn('13800000001')
  const { data } = await platform.call<object>('GET api/baiDuAI/getVerifyToken', {}, accessToken)
  // The same tokens are sent three times: refused before the check is passed, accepted after it,
  // and refused again because they are used up.
  const save = async () => (await platform.call('POST api/baiDuAI/saveResult', data, accessToken)).code
  expect(await save()).toBe(400)
  const [check] = platform.store.faceChecks.list()
  platform.store.faceChecks.change(check!.verifyToken, { isPassed: true })
  expect(await save()).toBe(200)
  expect(await save()).toBe(400)
})

for (const { name, prjInfoId } of [
  { name: '项目打卡地点', prjInfoId: '1' },
  { name: '环氧打卡地点', prjInfoId: '10001' },
]) {
  test(`a place found on the map is stored, if need be by a second tap: ${name}`, async ({
    page,
    platform,
  }) => {
    await page.goto('/#/dev/web')
    await shown(page).getByText(name).tap()
    await frame(page).getByPlaceholder('请输入关键字').fill('渔港')
    const place = frame(page).getByRole('button', { name: '沈家门渔港' })
    // The pattern covers both endings, `Range/add` and `RangeAdd`, in upper or lower case, so one
    // route serves both kinds of place.
    await page.route(/Range\/?add$/i, (route) => route.abort(), { times: 1 })
    await place.tap()
    await expect(page.getByText('系统异常')).toBeVisible()
    // The failed attempt must leave the map usable, so that a tap on the same place starts the
    // storing again.
    await place.tap()
    await page.getByRole('button', { name: '确认' }).tap()
    await expect(page).toHaveURL(/dev\/web$/)
    const range = platform.store.clockRanges.list().at(-1)
    expect(range).toMatchObject({ prjInfoId, rangeName: '沈家门渔港', range: 2 })
    // The map's own coordinates lie a kilometre beside those of the phones.
    expect(range!.longitude).toBeCloseTo(122.325, 4)
    // Four digits allow a difference of 0.00005 degrees, some five metres, so coordinates that
    // were not converted would fail clearly.
    expect(range!.latitude).toBeCloseTo(29.94, 4)
  })
}

test('the last point that was tapped is stored, with its address', async ({ page, platform }) => {
  await page.goto('/#/dev/web')
  await shown(page).getByText('项目打卡地点').tap()
  const place = frame(page).getByText('定海港客运码头')
  await place.waitFor()
  // The taps below go by coordinates measured once, so nothing may still be loading and shifting
  // the map.
  await expect(frame(page).getByRole('status', { name: '加载中' })).toHaveCount(0)
  const { x, y } = (await place.boundingBox())!
  await page.touchscreen.tap(x + 60, y - 60)
  // The first tap goes 60 pixels to the side and above, the second right beside the label. The
  // address of the second has to win, even if the lookup for the first is still running.
  await page.touchscreen.tap(x + 4, y)
  await expect(frame(page).getByText('浙江省舟山市定海区港码路2号')).toBeVisible()
  // The handler passes the route on without continuing it, so the request hangs until `continue`
  // is called.
  const storing = new Promise<Route>((resolve) => page.route('**/PrjClockingRangeAdd', resolve))
  await frame(page).getByRole('button', { name: '确定' }).tap()
  const call = await storing
  await page.goBack()
  // Going back during the storing must not leave the map; the page closes by itself once the
  // request is through.
  await expect(page).toHaveURL(/baiduWeb/)
  await call.continue()
  await expect(page).toHaveURL(/dev\/web$/)
  expect(platform.store.clockRanges.list().at(-1)).toMatchObject({ rangeName: '浙江省舟山市定海区港码路2号' })
})

test('a link in a framed page cannot take the place of the app', async ({ page }) => {
  await page.goto('/#/dev/web')
  await shown(page).getByText('人脸识别').tap()
  await expect(frame(page).getByRole('button', { name: '识别成功' })).toBeVisible()
  await service(page).evaluate(() => {
    const link = Object.assign(document.createElement('a'), {
      href: 'about:blank',
      target: '_top',
      textContent: '离开',
    })
    document.body.append(link)
  })
  // The browser reports a blocked navigation on the console. Waiting for that line proves that the
  // link was really followed before the address is checked.
  const refusal = page.waitForEvent('console', (line) => line.text().includes('allow-top-navigation'))
  await frame(page).getByText('离开').tap()
  await refusal
  await expect(page).toHaveURL(/livextend\/face$/)
})

test('a document opens from its address, and only from one of the web', async ({ page, platform }) => {
  const content = `%PDF-1.4
1 0 obj <</Type/Catalog/Pages 2 0 R>> endobj
2 0 obj <</Type/Pages/Kids[3 0 R]/Count 1>> endobj
3 0 obj <</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]>> endobj
trailer <</Root 1 0 R>>`
  const bytes = new TextEncoder().encode(content)
  platform.store.files.put({ id: 'report', type: 'application/pdf', content: bytes.buffer as ArrayBuffer })
  // Encoding keeps the whole address in one parameter; without it `&b=2` would be read as a
  // parameter of the app's own page.
  const open = (address: string) =>
    page.goto(`/#/pages/subItem/webview?webUrl=${encodeURIComponent(address)}`)

  await open(`${platform.url}/platform/files/report?a=1&b=2`)
  await expect(frame(page).locator('canvas')).toBeVisible()
  const download = page.waitForEvent('download')
  await shown(page).getByRole('button', { name: '分享' }).tap()
  // The file is offered under a name of digits with the ending for its type, not under its id on
  // the platform.
  expect((await download).suggestedFilename()).toMatch(/^\d+\.pdf$/)

  await open('javascript:alert(1)')
  await expect(page.getByText('链接有误！')).toBeVisible()
  // For an address that isn't one of the web no frame may be created at all, because setting it as
  // the source would already run the script.
  await expect(shown(page).locator('iframe')).toHaveCount(0)
})
