/*
 * Tests of the pop-ups on a development page, run as a worker. Each test opens a pop-up from a row
 * of that page, answers or dismisses it, and reads the 事件 log, where the page writes the events it
 * receives. The log grows during a test, so an expected text lists all events so far in order, and
 * an unwanted or repeated event makes the comparison fail. The later tests cover loading regions
 * level by level, the soft keyboard and a button that can be dragged.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })
test.beforeEach(async ({ page }) => {
  // Visiting another page first puts an entry below the pop-up page in the history, so going back
  // has a page of the app to return to.
  await page.goto('/#/dev/stack')
  await expect(shown(page)).toBeVisible()
  await page.goto('/#/dev/popups')
})

/**
 * Limited to the cell groups because a pop-up may repeat a row's text: 确认 is both a row and a
 * button.
 */
const row = (page: Page, text: string) =>
  shown(page).locator('.van-cell-group').getByText(text, { exact: true })
const events = (page: Page) => shown(page).getByLabel('事件')
/**
 * Just visible dialogs count, so a closed one that remains in the document does not disturb
 * `toHaveCount(0)`.
 */
const popup = (page: Page) => shown(page).getByRole('dialog').filter({ visible: true })
/** Beside every pop-up there is dimmed page at the top of the screen. */
const tapOutside = (page: Page) => page.touchscreen.tap(195, 20)

test('a message closes with its answer, and a second tap on it answers nothing', async ({ page }) => {
  await row(page, '确认').tap()
  const confirm = popup(page).getByRole('button', { name: '确认' })
  // Both clicks run in one script call, before the page can redraw or remove the button. Two
  // separate taps would leave it time to close, and the second would test nothing.
  await confirm.evaluate((button: HTMLElement) => [1, 2].forEach(() => button.click()))
  await expect(popup(page)).toHaveCount(0)
  await expect(events(page)).toHaveText('close; confirm')
  await row(page, '确认').tap()
  await popup(page).getByRole('button', { name: '取消' }).tap()
  await expect(events(page)).toHaveText('close; confirm; close; cancell')
})

test('a question wants a text, and starts empty the next time', async ({ page }) => {
  await row(page, '填写原因').tap()
  const field = popup(page).getByLabel('原因')
  await expect(field).toBeFocused()
  await field.fill('  ')
  await popup(page).getByRole('button', { name: '完成' }).tap()
  // Two spaces count as no text: the question stays open with an alert, and the log receives
  // nothing.
  await expect(popup(page).getByRole('alert')).toHaveText('请输入关闭原因')

  await field.fill('设备已停用')
  await popup(page).getByRole('button', { name: '完成' }).tap()
  await expect(popup(page)).toHaveCount(0)
  // Here the answer comes before `close`, the reverse of the message box above.
  await expect(events(page)).toHaveText('confirm "设备已停用"; close')
  await row(page, '填写原因').tap()
  await expect(field).toHaveValue('')
  await expect(field).toBeFocused()

  await field.fill('还没写完')
  await tapOutside(page)
  await expect(popup(page)).toHaveCount(0)
  await row(page, '填写原因').tap()
  // A question that was answered starts empty, but one left by a tap outside keeps its draft.
  await expect(field).toHaveValue('还没写完')
})

test('a value that is edited stands in the field each time', async ({ page }) => {
  await row(page, '修改名称').tap()
  const field = popup(page).getByLabel('名称')
  await expect(field).toHaveValue('主轴承')
  await field.fill('副轴承')
  await popup(page).getByRole('button', { name: '取消' }).tap()
  await expect(popup(page)).toHaveCount(0)
  await row(page, '修改名称').tap()
  // The cancelled 副轴承 is dropped: each opening starts from the page's value, unlike the draft of a
  // reason above.
  await expect(field).toHaveValue('主轴承')
})

test('while the page is busy, neither a tap outside nor the back key closes a question', async ({ page }) => {
  await shown(page).getByRole('switch', { name: '停用弹窗' }).tap()
  await row(page, '填写原因').tap()
  await expect(popup(page).getByRole('button', { name: '完成' })).toBeDisabled()
  await tapOutside(page)
  // Going back has no effect at all: the question stays, and the page is not asked either, since
  // that would add an entry to the log.
  await page.goBack()
  await expect(popup(page)).toBeVisible()
  await expect(events(page)).toBeEmpty()
})

for (const name of ['确认', '选择地区', '随拍', '遮罩']) {
  test(`the back key closes what lies over the page, and then asks the page: ${name}`, async ({ page }) => {
    await row(page, name).tap()
    await expect(popup(page)).toBeVisible()
    await page.goBack()
    // The pop-up must be gone before the second step back. The first step is used up by closing
    // it, and the next one reaches the page as `page`.
    await expect(popup(page)).toHaveCount(0)
    await expect(events(page)).toHaveText('close')
    await page.goBack()
    await expect(events(page)).toHaveText('close; page')
  })
}

test('a region is chosen level by level', async ({ page }) => {
  const requests: string[] = []
  page.on('request', (request) => request.url().includes('sysRegion') && requests.push(request.url()))
  await row(page, '选择地区').tap()
  for (const name of ['浙江省', '杭州市']) {
    // Waiting for 请选择 confirms that a level is still open before the next name is tapped.
    await expect(popup(page).getByText('请选择')).toBeVisible()
    await popup(page).getByRole('button', { name }).tap()
  }
  await popup(page).getByRole('button', { name: '西湖区' }).tap()
  await expect(popup(page)).toHaveCount(0)
  await expect(row(page, '浙江省/杭州市/西湖区')).toBeVisible()

  await row(page, '选择地区').tap()
  // The last level appears twice, once in the chosen path and once in the list below it. Nothing
  // is left to choose, so 请选择 is gone.
  await expect(popup(page).getByRole('button', { name: '西湖区' })).toHaveCount(2)
  await expect(popup(page).getByText('请选择')).toHaveCount(0)
  // One request for each of the three levels; opening the chosen region again asks for nothing
  // new.
  expect(requests).toHaveLength(3)

  // Tapping a name in the path returns to its level, where another city replaces 杭州市 and its
  // district.
  await popup(page).getByRole('button', { name: '杭州市' }).tap()
  await popup(page).getByRole('button', { name: '宁波市' }).tap()
  await popup(page).getByRole('button', { name: '鄞州区' }).tap()
  await expect(row(page, '浙江省/宁波市/鄞州区')).toBeVisible()
})

test('the regions of an overtaken tap do not show', async ({ page }) => {
  let answerLate!: () => void
  await page.route('**/sysRegion/list?Id=330000', async (route) => {
    // Holds the answer for 浙江省 until the test releases it, by which time 江苏省 has been tapped and
    // its cities show.
    await new Promise<void>((resolve) => (answerLate = resolve))
    await route.continue()
  })
  await row(page, '选择地区').tap()
  await popup(page).getByRole('button', { name: '浙江省' }).tap()
  await popup(page).getByRole('button', { name: '江苏省' }).tap()
  await expect(popup(page).getByRole('button', { name: '南京市' })).toBeVisible()
  // The wait starts before the release, or the reply could pass unnoticed. `finished` then waits
  // for its whole body. If the late list took over, 南京市 could no longer be clicked.
  const lateReply = page.waitForResponse(/Id=330000/)
  answerLate()
  await (await lateReply).finished()
  await popup(page).getByRole('button', { name: '南京市' }).click()
  await popup(page).getByRole('button', { name: '玄武区' }).click()
  await expect(row(page, '江苏省/南京市/玄武区')).toBeVisible()
})

test('regions that did not load can be asked for again', async ({ page }) => {
  await page.route('**/sysRegion/list*', (route) => route.abort(), { times: 1 })
  await row(page, '选择地区').tap()
  await popup(page).getByRole('button', { name: '重新加载' }).tap()
  await expect(popup(page).getByRole('button', { name: '浙江省' })).toBeVisible()
})

test('the sheet for photos reports the choice, and stays until the page closes it', async ({ page }) => {
  await row(page, '随拍').tap()
  await popup(page).getByRole('button', { name: '拍视频' }).tap()
  // Choosing reports the choice but does not close the sheet; `close` follows after 取消.
  await expect(events(page)).toHaveText('takeupClap "2"')
  await popup(page).getByRole('button', { name: '取消' }).tap()
  await expect(popup(page)).toHaveCount(0)
  await expect(events(page)).toHaveText('takeupClap "2"; close')
})

test('an overlay closes by a tap beside its content, unless it is locked', async ({ page }) => {
  for (const name of ['遮罩', '透明遮罩']) {
    await row(page, name).tap()
    await popup(page).getByText('筛选').tap()
    await expect(popup(page)).toBeVisible()
    await page.touchscreen.tap(195, 700)
    await expect(popup(page)).toHaveCount(0)
  }
  await row(page, '锁定遮罩').tap()
  await expect(popup(page)).toBeVisible()
  await page.touchscreen.tap(195, 700)
  // The button can still be tapped, so the tap beside the content did not close the locked
  // overlay. The two `close` entries belong to the first two overlays.
  await popup(page).getByRole('button', { name: '完成' }).tap()
  await expect(popup(page)).toHaveCount(0)
  await expect(events(page)).toHaveText('close; close')
})

test('a pop-up rises above the soft keyboard', async ({ page }) => {
  await row(page, '填写原因').tap()
  await page.evaluate(() => {
    // No real keyboard opens in the test, so the visible height is overridden and the resize event
    // sent by hand. With 300 taken from 844, the pop-up must end at 544.
    Object.defineProperty(visualViewport, 'height', { value: innerHeight - 300 })
    visualViewport!.dispatchEvent(new Event('resize'))
  })
  const bottom = () => popup(page).evaluate((element) => element.getBoundingClientRect().bottom)
  await expect.poll(bottom).toBe(844 - 300)
})

test('the floating button goes where it is dragged, and only a tap counts', async ({ page }) => {
  const button = shown(page).getByRole('button', { name: '新增派工单' })
  const place = async () => (await button.boundingBox())!
  expect(await place()).toMatchObject({ x: 328, y: 782 })
  await page.mouse.move(350, 800)
  await page.mouse.down()
  await page.mouse.move(200, 300, { steps: 5 })
  await page.waitForTimeout(100)
  await page.mouse.up()
  // The pointer took hold 22 right of and 18 below the button's corner and keeps that distance:
  // 200 - 22 = 178 and 300 - 18 = 282. Moving it counts as no tap, so the log stays empty.
  expect(await place()).toMatchObject({ x: 178, y: 282 })
  await expect(events(page)).toBeEmpty()
  await button.tap()
  await expect(events(page)).toHaveText('emitMovable')

  await page.mouse.move(200, 300)
  await page.mouse.down()
  await page.mouse.move(600, 300, { steps: 5 })
  await page.mouse.up()
  // Following the pointer to 600 would put the button at 578, outside the screen; it stops at 328,
  // the place where it began.
  expect((await place()).x).toBe(328)
})
