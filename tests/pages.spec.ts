import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

test('the same page opens above itself, and each keeps its input', async ({ page }) => {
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
  await page.evaluate(() => history.back())
  await shown(page).getByRole('tab', { name: '首页' }).click()
  await expect(page).toHaveURL(/home\/home$/)
  await expect(page.locator('.page')).toHaveCount(2)
})

test('pulling a page down refreshes it', async ({ page, context }) => {
  await page.goto('/#/dev/stack')
  await expect(shown(page).getByText('事件')).toBeVisible()
  const touch = await context.newCDPSession(page)
  const send = (type: string, y?: number) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 200, y }] : [] } as never)
  await send('touchStart', 400)
  for (const y of [440, 500, 560]) await send('touchMove', y)
  await send('touchEnd')
  await expect(shown(page).getByText('show refresh')).toBeVisible()
})
