import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({
  account: 'worker',
  geolocation: { latitude: 31.1774276, longitude: 121.5272106 },
  permissions: ['geolocation'],
})
test.beforeEach(({ page }) => page.goto('/#/dev/photos'))

const photo = 'public/static/online/banner.jpg'

/** Opens the sheet of a card and gives files to the chooser that an entry of it opens. */
async function add(page: Page, card: string, source: string, files: string[]) {
  await shown(page).getByRole('region', { name: card }).getByRole('button', { name: '图/视频' }).tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: source }).tap()
  await (await chooser).setFiles(files)
}

test('photos are uploaded', async ({ page }) => {
  await add(page, '施工照片', '手机相册', [photo, photo])
  await expect(page.getByText('上传成功')).toBeVisible()
  await page.screenshot({ path: '/tmp/photos/1.png' })
})
