/*
 * Fills the form at `/#/dev/fields` with a choice, two times and a search, then reads the record
 * that the page prints as JSON. It starts on `/#/dev/stack`, so there is a page below that a back
 * key taken wrongly would uncover. Values that the test picks nowhere, such as `sex: 1`, must be
 * in the record too.
 */
import type { Route } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

test('choices, dates and searches fill the record of a form', async ({ page }) => {
  await page.goto('/#/dev/stack')
  await expect(shown(page)).toBeVisible()
  // The route is set before the form opens, so no request slips past it. The first one hangs until
  // `abort()` below; with `times: 1` the second goes through to the server.
  const options = new Promise<Route>((resolve) => page.route('**/postDataList', resolve, { times: 1 }))
  await page.goto('/#/dev/fields')
  const top = shown(page)
  const confirm = () => top.getByRole('button', { name: '确认' }).click()

  // Its options fail to come at first, and are on their way when it is opened again.
  await top.getByLabel('项目类型').click()
  await (await options).abort()
  await expect(page.getByText('系统异常')).toBeVisible()
  await page.goBack()
  await top.getByLabel('项目类型').click()
  await top.getByRole('button', { name: '泵维修' }).click()
  await expect(top.getByLabel('项目类型')).toHaveText('泵维修')

  await top.getByLabel('开始时间').click()
  await top.getByRole('button', { name: '下一步' }).click()
  await confirm()
  await top.getByLabel('上班时间').click()
  await confirm()

  await top.getByPlaceholder('请输入你的关键词').fill('水泵 ')
  await top.getByPlaceholder('请输入你的关键词').press('Enter')
  await expect(top.getByLabel('值', { exact: true })).toContainText('"searched": "水泵"')
  const record = JSON.parse((await top.getByLabel('值', { exact: true }).textContent())!)
  expect(record).toMatchObject({ type: '1', sex: 1, start: '2026-03-05 08:30', clockIn: '08:30' })

  // The back key closes the sheet, not the page.
  await top.getByLabel('计划交付').click()
  await expect(top.getByRole('button', { name: '取消' })).toBeVisible()
  await page.goBack()
  await expect(top.getByRole('button', { name: '取消' })).toBeHidden()
  await expect(top.getByLabel('项目类型')).toBeVisible()
})
