/*
 * Taps the same spot at measured intervals to tell an accidental double tap from a meant one. The
 * page's clock is stopped and moved on by hand, so the gaps are exact on a slow machine too. A tap
 * 190 ms after a change is expected to be ignored where it would hit something new, while one
 * after 400 ms counts; steppers, wheels and calendars take quick taps as well.
 */
import type { Locator, Page } from '@playwright/test'
import { button, expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

/** Taps a place before the eye has seen what the last tap there has done, or after it. */
async function tapAfter(page: Page, time: number, { x, y }: { x: number; y: number }) {
  await page.clock.runFor(time)
  await page.touchscreen.tap(x, y)
}

async function middle(target: Locator) {
  // A target that is not visible has no box, so callers wait for it to appear first.
  const { x, y, width, height } = (await target.boundingBox())!
  return { x: x + width / 2, y: y + height / 2 }
}

/** Time only passes as the test says, however busy the machine is. */
async function openInSlowMotion(page: Page, path: string, ready: string) {
  await page.clock.install()
  await page.goto(path)
  await expect(shown(page).getByText(ready).first()).toBeVisible()
  // The clock can only be paused at a time still to come. A minute ahead leaves room for what has
  // passed while loading.
  await page.clock.pauseAt(Date.now() + 60_000)
}

test('a quick second tap does not take away the row that has moved up', async ({ page, platform }) => {
  const count = () => platform.store.projectRequirements.list({ prjInfoId: '9' }).length
  const before = count()
  await openInSlowMotion(page, '/#/pages/subItem/parent?prId=9', '项目要求')
  await shown(page).getByRole('button', { name: '设置' }).first().tap()
  const first = button(page, '删除第1条')
  const last = button(page, `删除第${before}条`)
  // Measured once, because the next row moves up to this very spot after a deletion.
  const place = await middle(first)
  await tapAfter(page, 400, place)
  await expect(last).toBeHidden()
  // These taps come 190 and 380 ms after the deletion, and neither may delete. With five rows at
  // first, four remain here and three after the slower tap.
  await tapAfter(page, 190, place)
  await tapAfter(page, 190, place)
  expect(count()).toBe(before - 1)
  await tapAfter(page, 400, place)
  await expect.poll(count).toBe(before - 2)
})

test('a quick second tap does not answer what it has opened', async ({ page }) => {
  await openInSlowMotion(page, '/#/dev/fields', '开始时间')
  await shown(page).getByLabel('开始时间').tap()
  await page.clock.runFor(400)
  await button(page, '下一步').tap()
  const confirm = button(page, '确认')
  const place = await middle(confirm)
  // The confirm button has just appeared in answer to the last tap, so a touch this soon must
  // leave it open.
  await tapAfter(page, 190, place)
  await expect(confirm).toBeVisible()
  await tapAfter(page, 400, place)
  await expect(confirm).toBeHidden()
})

test('a tap on the name of a row opens its choice', async ({ page }) => {
  await page.goto('/#/dev/fields')
  await shown(page).getByText('开始时间', { exact: true }).tap()
  await expect(button(page, '下一步')).toBeVisible()
})

test('quick taps on one key all count', async ({ page }) => {
  await openInSlowMotion(page, '/#/pages/subItem/urDemMaterials?prjInfoId=9', '推力轴承')
  const field = shown(page).getByLabel('推力轴承的数量')
  const before = Number(await field.inputValue())
  const place = await middle(button(page, '增加').first())
  // Taps 90 ms apart all hit the same key, which stays in place, so a value of 2 has to become 5.
  for (let tap = 0; tap < 3; tap++) await tapAfter(page, 90, place)
  await expect(field).toHaveValue(String(before + 3))
})

test('quick taps on a wheel turn it step by step', async ({ page }) => {
  await openInSlowMotion(page, '/#/dev/fields', '开始时间')
  await shown(page).getByLabel('开始时间').tap()
  await page.clock.runFor(400)
  const day = page.locator('.van-picker-column__item--selected').nth(2)
  await expect(day).toHaveText('05')
  const { x, y } = await middle(day)
  // A touch 44 pixels below the chosen day hits the next one. Three of them lead from 05 to 08.
  for (let tap = 0; tap < 3; tap++) await tapAfter(page, 190, { x, y: y + 44 })
  await expect(day).toHaveText('08')
})

test('two quick taps on a day choose a period of one day', async ({ page }) => {
  await openInSlowMotion(page, '/#/pages/suborder/reservation/region/apply', '起止时间')
  await shown(page).getByLabel('起止时间').tap()
  await page.clock.runFor(400)
  const place = await middle(page.locator('.van-calendar__day:not(.van-calendar__day--disabled)').first())
  // The first tap sets the start and the second the end. If the second were ignored, the period
  // would stay open and could not be confirmed.
  for (let tap = 0; tap < 2; tap++) await tapAfter(page, 190, place)
  await expect(page.locator('.van-calendar__confirm')).toBeEnabled()
})

test('a quick second tap does not take back a tick', async ({ page }) => {
  await openInSlowMotion(page, '/#/dev/inputs', '加急')
  const box = shown(page).getByRole('checkbox', { name: '加急' })
  // Touches use coordinates within the window, so the box must be scrolled into view before its
  // place is measured.
  await box.scrollIntoViewIfNeeded()
  const place = await middle(box)
  const before = await box.isChecked()
  await tapAfter(page, 400, place)
  await tapAfter(page, 190, place)
  // An unticked box is ticked by the first tap and stays so after the second, 190 ms later; the
  // slower third one unticks it.
  await expect(box).toBeChecked({ checked: !before })
  await tapAfter(page, 400, place)
  await expect(box).toBeChecked({ checked: before })
})
