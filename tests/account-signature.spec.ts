/*
 * Sets a user's signature twice and examines the picture that reaches the server. `sign` needs the
 * signature page to be open and ends on the user's page, from where the test opens the entry
 * again.
 */
import type { Page } from '@playwright/test'
import sharp from 'sharp'
import { button, drag, expect, shown, test } from './fixtures'

test.use({ account: 'worker' })

/** Draws a line from the top of the phone to its bottom. */
async function sign(page: Page) {
  await expect(shown(page).getByRole('img', { name: '签名区' })).toBeVisible()
  await drag(
    page,
    [200, 300, 400, 500, 600].map((y) => ({ x: 250, y })),
  )
  await button(page, '确定签名').tap()
  await expect(page).toHaveURL(/user\/user$/)
}

test('a user signs along the long side of the phone, and replaces the signature', async ({
  page,
  platform,
}) => {
  const stored = () => platform.store.users.find({ name: '王建国' })!.sign
  const entry = shown(page).getByRole('button', { name: '个人签名' })
  await page.goto('/#/pages/user/user')
  await entry.tap()
  await button(page, '确定签名').tap()
  await expect(page.getByText('请签字')).toBeVisible()
  await sign(page)
  await expect(entry).toContainText('已设置')
  const first = stored()
  const { content } = platform.store.files.get(first.split('/').at(-1)!)
  // `trim` cuts off the even border, so `info` measures the stroke alone. It was drawn 400 pixels
  // down and none sideways, and has to lie flat in the file.
  const { info } = await sharp(Buffer.from(content)).trim().toBuffer({ resolveWithObject: true })
  expect(info.width).toBeGreaterThan(info.height * 10)

  await entry.tap()
  const picture = shown(page).getByRole('img', { name: '我的签名' })
  await expect(picture).toHaveAttribute('src', first)
  // Until the picture has loaded its ratio is 0 / 0, which is NaN and fails the comparison, so it
  // is polled.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth / image.naturalHeight))
    .toBeGreaterThan(1.5)
  await button(page, '修改签字').tap()
  await sign(page)
  expect(stored()).not.toBe(first)
})
