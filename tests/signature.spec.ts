/*
 * Draws a signature with the mouse, saves it and compares what the store holds before and after a
 * second one.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

const button = (page: Page, name: string) => shown(page).getByRole('button', { name, exact: true })

async function sign(page: Page) {
  await shown(page).getByRole('img', { name: '签名区' }).hover()
  await page.mouse.down()
  // The steps send moves in between, so the stroke is a line and not a single jump.
  await page.mouse.move(150, 300, { steps: 5 })
  await page.mouse.up()
  await button(page, '确定签名').tap()
  await expect(page).toHaveURL(/user\/user$/)
}

test('a user signs along the long side of the phone, and replaces the signature', async ({
  page,
  platform,
}) => {
  const stored = () => platform.store.users.find({ name: '王建国' })!.sign
  await page.goto('/#/pages/user/user')
  await shown(page).getByText('个人签名').tap()
  // Nothing has been drawn yet, so this must be refused.
  await button(page, '确定签名').tap()
  await expect(page.getByText('请签字')).toBeVisible()
  await sign(page)
  const first = stored()

  await shown(page).getByText('个人签名').tap()
  const picture = shown(page).getByRole('img', { name: '我的签名' })
  await expect(picture).toHaveAttribute('src', first!)
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight))
    .toBeGreaterThan(1.5)
  await button(page, '修改签字').tap()
  await sign(page)
  expect(stored()).not.toBe(first)
})
