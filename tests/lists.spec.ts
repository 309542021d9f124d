/*
 * Tests the controls that lists are made of, mostly on trial pages that write down what happens to
 * them. `events` reads the log of what the controls reported and `query` the filters in force, so
 * a test can compare whole texts and notice an event that comes twice. `section` limits a search
 * to one named region, because the controls share a page. The last test uses a real list instead.
 */
import type { Page } from '@playwright/test'
import { button, expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

const events = (page: Page) => shown(page).getByLabel('事件')
const section = (page: Page, name: string) => shown(page).getByRole('region', { name, exact: true })
const query = (page: Page) => shown(page).getByLabel('查询')
const field = (page: Page) => shown(page).getByPlaceholder('请输入你的关键词')

test.describe('search and filters', () => {
  test.beforeEach(async ({ page }) => {
    // The trial page for lists is opened first, so that there is a page below to go back to.
    await page.goto('/#/dev/lists')
    await expect(shown(page)).toBeVisible()
    await page.goto('/#/dev/screen?showord=2')
  })

  test('a search is reported once, with the new text in the page', async ({ page }) => {
    await button(page, '清空').tap()
    // Leaving the field must report nothing: the log still holds the clearing alone.
    await field(page).blur()
    await expect(events(page)).toHaveText('clear ""')
    await field(page).fill('风机')
    await field(page).press('Enter')
    await expect(events(page)).toHaveText('clear ""; change "风机"; confirm "风机"')
  })

  test('what is chosen counts with "确认", and is given up by leaving the panel', async ({ page }) => {
    await button(page, '筛选').tap()
    await button(page, '未打卡').tap()
    await button(page, '正在执行').tap()
    await button(page, '今天').tap()
    // The times exclude each other: "后一周" replaces "今天", so `workTime` ends up with one value.
    await button(page, '后一周').tap()
    await button(page, '排序').tap()
    await shown(page).getByText('工单创建时间升序').tap()
    // Up to here the choices live in the panels, and the query stays empty until they are
    // confirmed.
    await expect(query(page)).toHaveText('{}')
    // More than one panel can have a "确认" in the document, so the visible one is taken.
    await shown(page).getByRole('button', { name: '确认' }).filter({ visible: true }).tap()
    const chosen = { workSort: '3', workStatus: [2, 3], workTime: ['1'] }
    await expect.poll(async () => JSON.parse(await query(page).innerText())).toEqual(chosen)

    await button(page, '筛选').tap()
    await button(page, '后一周').tap()
    await expect(button(page, '后一周')).toHaveAttribute('aria-pressed', 'false')
    // Going back closes the panel and drops the change in it: "后一周" was released above, yet it is
    // pressed when the panel opens again.
    await page.goBack()
    await expect(button(page, '后一周')).toBeHidden()
    await button(page, '筛选').tap()
    await expect(button(page, '后一周')).toHaveAttribute('aria-pressed', 'true')
    await button(page, '筛选').tap()
    await expect(button(page, '后一周')).toBeHidden()
    // The panel was closed by its button this time. A single step back must now leave the page, so
    // the closed panel may not have left a step of its own in the history.
    await page.goBack()
    await expect(section(page, '标签')).toBeVisible()
  })

  test('"重置" goes back to the defaults in the panel, and leaves the search alone', async ({ page }) => {
    await button(page, '筛选').tap()
    await button(page, '未打卡').tap()
    await button(page, '重置').tap()
    await expect(button(page, '未打卡')).toHaveAttribute('aria-pressed', 'false')
    await expect(button(page, '未开始')).toHaveAttribute('aria-pressed', 'true')
    // "重置" changes the panel alone; the defaults reach the query with "确认".
    await expect(query(page)).toHaveText('{}')
    await button(page, '确认').tap()
    const chosen = { workSort: '6', workStatus: [1], workTime: [] }
    await expect.poll(async () => JSON.parse(await query(page).innerText())).toEqual(chosen)
    await expect(field(page)).toHaveValue('水泵')
  })
})

test.describe('lists', () => {
  test.beforeEach(({ page }) => page.goto('/#/dev/lists'))

  test('tabs that do not fit stand in a drawer', async ({ page }) => {
    const tabs = section(page, '标签').getByRole('tab', { selected: true })
    await expect(tabs.first()).toHaveText('全部')
    await button(page, '更多').tap()
    await shown(page).getByRole('tab', { name: '船舶维修' }).tap()
    await expect(events(page)).toContainText('kind "船舶维修"')
    // Choosing closes the drawer, and a tab that has no room outside it is hidden again.
    await expect(shown(page).getByRole('tab', { name: '船舶维修' })).toBeHidden()
    await expect(shown(page).getByRole('tab', { name: '全部' })).toHaveAttribute('aria-selected', 'false')
  })

  test('a cell says once where it was tapped', async ({ page }) => {
    const cell = section(page, '单元格').locator('.ur-chat').first()
    const { width } = (await cell.boundingBox())!
    // The same cell has two places to tap. One tap goes 20 pixels from its left edge and the other
    // 8 pixels from its right, and they report "1" and "2".
    await cell.tap({ position: { x: 20, y: 22 } })
    await cell.tap({ position: { x: width - 8, y: 22 } })
    // The end anchor makes the test fail if the second tap is reported twice.
    await expect(events(page)).toHaveText(/emitchat "1"; emitchat "2"$/)
  })

  test('a row shows its action when it is swiped, and only then', async ({ page }) => {
    const rows = section(page, '滑动')
    await expect(rows.getByRole('button', { name: '删除' }).first()).not.toBeInViewport()
    // Playwright's touchscreen can tap but not swipe, so the touch events are made in the page.
    // The finger goes from 300 to 150, that is 150 pixels to the left, at a constant height.
    await rows.getByText('机械密封').evaluate((row) => {
      const touch = (type: string, clientX: number) => {
        const touches = [new Touch({ identifier: 1, target: row, clientX, clientY: 10 })]
        row.dispatchEvent(new TouchEvent(type, { touches, bubbles: true, cancelable: true }))
      }
      touch('touchstart', 300)
      touch('touchmove', 250)
      touch('touchmove', 150)
      touch('touchend', 150)
    })
    await rows.getByRole('button', { name: '删除' }).first().tap()
    await expect(events(page)).toContainText('emitAction')
  })

  test('the date strip starts on today and follows the chosen day', async ({ page }) => {
    await page.clock.setFixedTime('2024-12-31T09:00:00')
    // The clock was set after the page had loaded, so only a reload lets the strip start on the
    // new day.
    await page.reload()
    const strip = section(page, '日期')
    const day = (name: string) => strip.getByRole('button', { name })
    await expect(events(page)).toHaveText('setTimeDate {"year":2024,"month":12,"date":31}')
    await strip.scrollIntoViewIfNeeded()
    await expect(day('2024-12-30')).toBeInViewport()
    // This day is in the strip too but scrolled out of view, which shows that the strip moved to
    // today.
    await expect(day('2024-12-16')).not.toBeInViewport()

    await strip.getByRole('button', { name: '展开' }).tap()
    // The unfolded December also shows days of January. Tapping one moves the strip into the next
    // year.
    await day('2025-01-03').tap()
    await expect(events(page)).toHaveText(/"year":2025,"month":1,"date":3}$/)
    await strip.getByRole('button', { name: '上个月' }).tap()
    // Going back a month picks its first day rather than keeping the 3rd.
    await expect(events(page)).toHaveText(/"year":2024,"month":12,"date":1}$/)
    await expect(strip.getByRole('heading')).toHaveText('2024年12月')
  })

  test('a chart asks for more when it is moved to the end of its data', async ({ page }) => {
    const canvas = section(page, '图表').locator('canvas')
    await canvas.scrollIntoViewIfNeeded()
    const { x, y, width } = (await canvas.boundingBox())!
    const drag = async (distance: number) => {
      await page.mouse.move(x + width - 20, y + 100)
      await page.mouse.down()
      // The drag starts 20 pixels inside the right edge. The small one is 60 pixels long; the
      // large one ends 20 pixels from the left edge, since (width - 20) - (width - 40) = 20. The
      // steps give the chart moves in between, not a single jump.
      await page.mouse.move(x + width - 20 - distance, y + 100, { steps: 4 })
      await page.mouse.up()
    }
    await drag(60)
    await expect(events(page)).not.toContainText('datazoom')
    await drag(width - 40)
    await expect(events(page)).toContainText('datazoom')
  })
})

test.describe('on a high screen', () => {
  test.use({ account: 'manager', viewport: { width: 390, height: 4000 } })

  test('a list goes on loading until the screen is full', async ({ page }) => {
    await page.goto('/#/pages/project/project')
    // Nothing scrolls here, so the eleventh entry appears only if loading continues by itself
    // while there is room.
    await expect(shown(page).locator('article').nth(10)).toBeVisible()
  })
})
