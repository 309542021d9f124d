/*
 * Checks how cards of photos and documents behave on a development page: choosing, sending,
 * sending again, previewing and deleting. The helpers find a card by its exact name and go through
 * its sheet to the file chooser. Some cards send a file at once, while the form keeps its files
 * until it is saved, so the tests compare what the card shows with what the store or the request
 * holds. A held worker script shows what happens if the user leaves too early.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({
  account: 'worker',
  geolocation: { latitude: 31.1774276, longitude: 121.5272106 },
  permissions: ['geolocation'],
})
test.beforeEach(({ page }) => page.goto('/#/dev/photos'))

const photo = 'public/static/online/banner.jpg'
const video = { name: '试车.mp4', mimeType: 'video/mp4', buffer: Buffer.from('video') }
/**
 * The extension is in capitals on purpose: this file has to pass as a PDF, while the table below
 * has no type and can be judged by its name alone.
 */
const contract = { name: '合同.PDF', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') }
const table = { name: '清单.xlsx', mimeType: '', buffer: Buffer.from('table') }

const card = (page: Page, name: string) => shown(page).getByRole('region', { name, exact: true })
/**
 * The anchors leave out the buttons for deleting or sending again, whose names also contain the
 * word and the number.
 */
const photos = (page: Page, name: string) => card(page, name).getByRole('button', { name: /^照片 \d+$/ })

/** Gives files to the chooser that an entry of a card's sheet opens. */
async function choose(page: Page, name: string, source: string, files: typeof photo | (typeof video)[]) {
  await card(page, name)
    .getByRole('button', { name: /^(图\/视频|图片|附件)$/ })
    .tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: source, exact: true }).tap()
  await (await chooser).setFiles(files)
}

test('photos that did not reach the server are sent again, previewed and deleted', async ({
  page,
  platform,
}) => {
  // Only the first upload is cut off, so sending the photo again succeeds.
  await page.route('**/uploadFiles', (route) => route.abort(), { times: 1 })
  await choose(page, '施工照片', '手机相册', photo)
  await card(page, '施工照片').getByRole('button', { name: '重新上传照片 1' }).tap()
  await page
    .getByRole('dialog')
    .filter({ hasText: '是否再次提交？' })
    .getByRole('button', { name: '确认' })
    .tap()
  await expect(page.getByText('上传成功')).toBeVisible()
  expect(platform.store.files.list().at(-1)!.textList).toEqual(
    expect.arrayContaining(['QR2024-017', '3号坞排水泵大修', '施工照片']),
  )

  await choose(page, '施工照片', '手机相册', [video])
  await expect(photos(page, '施工照片')).toHaveCount(2)
  await photos(page, '施工照片').first().tap()
  const previewer = page.getByRole('dialog', { name: '预览' })
  await expect(previewer).toContainText('1 / 2')
  await previewer.getByRole('button', { name: '删除' }).tap()
  await expect(page.getByText('是否删除当前照片？')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(photos(page, '施工照片')).toHaveCount(1)
})

test('a form keeps its photos until it is saved', async ({ page, platform }) => {
  // The store may hold files from the start, so the count is compared with this one and not with
  // zero.
  const kept = platform.store.files.list().length
  for (const round of [1, 2, 3]) {
    await choose(page, '委托单', '从相册获取', photo)
    await expect(photos(page, '委托单')).toHaveCount(round)
  }
  // Three were added and one is deleted, which leaves two, still without anything sent.
  await card(page, '委托单').getByRole('button', { name: '删除照片 1' }).tap()
  await expect(photos(page, '委托单')).toHaveCount(2)
  expect(platform.store.files.list()).toHaveLength(kept)

  // The handle refers to the live array in the page. Read after saving, it contains the names
  // appended since.
  const fields = await page.evaluateHandle(() => {
    const names: string[] = []
    const { append } = FormData.prototype
    FormData.prototype.append = function (name: string, value: string | Blob) {
      names.push(name)
      append.call(this, name, value as Blob)
    }
    return names
  })
  await card(page, '委托单').getByRole('button', { name: '保存' }).tap()
  await expect(photos(page, '委托单')).toHaveCount(0)
  // The remaining files are numbered anew from 0, without a gap for the deleted one.
  expect(await fields.jsonValue()).toEqual(['TextList', 'files0', 'files1'])
})

test('nobody leaves without the photos that are being made smaller', async ({ page }) => {
  let finish = () => {}
  const isFinished = new Promise<void>((resolve) => (finish = resolve))
  // The script that makes photos smaller is held back until finish is called, so the work can't
  // end before the user tries to leave.
  await page.route('**/jpeg.worker*', (route) => isFinished.then(() => route.continue()))
  await expect(card(page, '委托单')).toBeVisible()
  await page.goto('/#/dev/photos?above=1')
  // The second page lies above the first, which gives the steps back somewhere to go.
  await expect(page.locator('.page')).toHaveCount(2)
  await choose(page, '委托单', '从相册获取', [{ ...video, name: '铭牌.png', mimeType: 'image/png' }])
  await expect(page.getByText('压缩中····')).toBeVisible()
  // The first step back may close the sheet.
  await page.goBack()
  await expect(page).toHaveURL(/above=1$/)
  await page.goBack()
  // Released only after the second step back. The photo in the card shows that the page was still
  // there to receive it.
  finish()
  await expect(photos(page, '委托单')).toHaveCount(1)
})

test('documents are chosen from the files of the phone, and open in its viewer', async ({ page }) => {
  await choose(page, '附件', 'pdf', [table])
  await expect(page.getByText('只能上传PDF格式')).toBeVisible()
  // After the refusal the sheet is still open and has to be closed before the card can be tapped
  // again.
  await page.getByRole('button', { name: '取消' }).tap()
  await choose(page, '附件', 'pdf', [contract])
  const viewer = page.waitForEvent('popup')
  await photos(page, '附件').tap()
  await viewer
})

test('the user can leave while nothing is chosen yet', async ({ page }) => {
  await card(page, '委托单').getByRole('button', { name: '图片' }).tap()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '从相册获取' }).tap()
  // The chooser is open but gets no files, so there is no unfinished work that could keep the user
  // on the page.
  await chooser
  await page.getByRole('button', { name: '取消' }).tap()
  await shown(page).getByRole('button', { name: '返回' }).tap()
  await expect(card(page, '委托单')).toHaveCount(0)
})
