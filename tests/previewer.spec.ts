/*
 * Tests of the full-screen photo previewer on a development page: loading, swiping, zooming,
 * turning, rating, saving and closing. Playwright's touchscreen just taps, so `drag` sends raw
 * touch events for swipes and pinches. Results are read from the previewer, from the page's 事件
 * log, from requests and from the marks in `platform.store`. The previewer counts photos from 1,
 * while the log counts them from 0.
 */
import type { Page } from '@playwright/test'
import { expect, shown, test } from './fixtures'

test.use({ account: 'manager' })

const previewer = (page: Page) => page.getByRole('dialog', { name: '预览' })
const button = (page: Page, name: string) => previewer(page).getByRole('button', { name })
/**
 * Photos that still carry the `loading` class are left out, so a count of this locator is the
 * number of photos that have loaded.
 */
const photo = (page: Page) => previewer(page).getByRole('presentation').and(page.locator('img:not(.loading)'))
const openPhoto = (page: Page, number: number) =>
  shown(page)
    .getByRole('button', { name: `照片 ${number}` })
    .tap()

type Point = [x: number, y: number]

/** Moves one or two fingers in a straight line. */
async function drag(page: Page, ...fingers: { from: Point; to: Point }[]) {
  const session = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', part: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints:
        type === 'touchEnd'
          ? []
          : fingers.map(({ from, to }, id) => ({
              id,
              x: from[0] + (to[0] - from[0]) * part,
              y: from[1] + (to[1] - from[1]) * part,
            })),
    })
  await touch('touchStart', 0)
  // Ten even moves, `part` being the share of the way covered. For a swipe from 330 to 60, step 5
  // gives 330 - 270 * 0.5 = 195.
  for (let step = 1; step <= 10; step++) await touch('touchMove', step / 10)
  // The end of a touch carries no points, which lifts all fingers together.
  await touch('touchEnd', 1)
}
const swipe = (page: Page) => drag(page, { from: [330, 400], to: [60, 400] })

test.beforeEach(async ({ page }) => {
  await page.goto('/#/dev/stack')
  await expect(shown(page)).toBeVisible()
  await page.goto('/#/dev/preview')
})

test('only the photos that the user comes to are loaded', async ({ page }) => {
  const loaded: string[] = []
  page.on('request', (request) => {
    // The file name is taken from the path alone, because the word `large` follows it in the
    // query.
    if (request.url().endsWith('large')) loaded.push(new URL(request.url()).pathname.split('/').at(-1)!)
  })
  await openPhoto(page, 3)
  await expect(previewer(page)).toContainText('3 / 5')
  await expect(photo(page)).toBeVisible()
  // The neighbours of photo 3 must not have been requested yet; photo 4 is added by the swipe.
  expect(loaded).toEqual(['bannerTwo.svg'])
  await swipe(page)
  await expect(previewer(page)).toContainText('4 / 5')
  await expect(photo(page)).toHaveCount(2)
  expect(loaded).toEqual(['bannerTwo.svg', 'banner.jpg'])
  await expect(shown(page).getByLabel('事件')).toHaveText('swiperChange 3')
})

test('two fingers zoom a photo up to four times; it stays in view, and goes back to its size', async ({
  page,
}) => {
  await openPhoto(page, 1)
  await expect(photo(page)).toBeVisible()
  const width = async () => (await photo(page).first().boundingBox())!.width
  await drag(page, { from: [180, 420], to: [10, 420] }, { from: [210, 420], to: [380, 420] })
  // The fingers go from 30 to 370 apart, over twelve times as far, so the width has to stop at the
  // limit: 390 * 4 = 1560.
  await expect.poll(width).toBe(390 * 4)

  // Further than the photo is wide; a busy phone may miss a part of a movement.
  for (let times = 0; times < 3; times++) await drag(page, { from: [60, 420], to: [380, 420] })
  // The left edge stops at the edge of the screen. Zoomed about its middle, the photo overhangs by
  // (1560 - 390) / 2 = 585, less than the 960 that three drags cover.
  await expect.poll(async () => (await photo(page).boundingBox())!.x).toBe(0)
  await expect(previewer(page)).toContainText('1 / 5')

  // The first swipes may just move the zoomed photo, so swiping repeats without a pause until the
  // next photo is reached. The short timeout keeps a swipe that changed nothing from holding up
  // the next.
  await expect(async () => {
    await swipe(page)
    await expect(previewer(page)).toContainText('2 / 5', { timeout: 100 })
  }).toPass({ intervals: [0] })
  // The first photo is measured again after it was left, and its zoom must be gone.
  await expect.poll(width).toBe(390)
})

test('photos stay turned while the user swipes, until the previewer closes', async ({ page }) => {
  const turned = (degrees: number) => new RegExp(`rotate\\(${degrees}deg\\)`)
  await openPhoto(page, 1)
  await button(page, '旋转').tap()
  await button(page, '旋转').tap()
  await swipe(page)
  // Two taps make 180 degrees, and the second photo has them too although it was never turned
  // itself: the angle belongs to the previewer until it closes.
  await expect(photo(page).nth(1)).toHaveAttribute('style', turned(180))
  await page.goBack()
  await expect(previewer(page)).toBeHidden()
  await openPhoto(page, 2)
  await expect(photo(page)).toHaveAttribute('style', turned(0))
})

test('a down mark needs a reason, and can be taken back', async ({ page, platform }) => {
  const [stored] = platform.store.photos.list()
  // Puts a record with the id photo-1 into the store, copied from an existing one, so that the
  // mark has a stored photo to refer to.
  platform.store.photos.put({ ...stored!, imgId: 'photo-1' })
  await openPhoto(page, 1)
  await button(page, '踩').tap()
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(page.getByText('请填写原因')).toBeVisible()

  await page.getByRole('radio', { name: '其它' }).tap()
  await page.getByPlaceholder('请填写原因').fill('拍到了无关人员')
  // The list stays open until it is answered.
  await page.touchscreen.tap(195, 60)
  await page.getByRole('button', { name: '确认' }).tap()
  await expect(button(page, '踩')).toHaveText('1')
  await expect(button(page, '踩')).toHaveAttribute('aria-pressed', 'true')
  expect(platform.store.photoMarks.list()).toMatchObject([{ imageId: 'photo-1', content: '拍到了无关人员' }])
  // 删除 is hidden while the photo has this down mark and returns once the mark is taken back.
  await expect(button(page, '删除')).toBeHidden()

  await button(page, '踩').tap()
  await expect(button(page, '踩')).toHaveText('0')
  await expect(button(page, '删除')).toBeVisible()
  expect(platform.store.photoMarks.list()).toEqual([])
})

test('a photo shows its own marks, however late those of another arrive', async ({ page, platform }) => {
  // Users 100 to 249 make 150 marks, enough for the count to be cut to 99+ and to differ clearly
  // from the 0 of the second photo.
  for (let user = 100; user < 250; user++)
    platform.store.photoMarks.add({ imageId: 'photo-1', userId: String(user), opType: 1, content: '' })
  await openPhoto(page, 1)
  await expect(button(page, '赞')).toHaveText('99+')
  await page.touchscreen.tap(195, 100)
  await expect(previewer(page)).toBeHidden()

  let answerLate = () => {}
  await page.route(
    '**/Get_Image_Comment',
    async (route) => {
      // Holds one answer, that for photo 1; `times: 1` lets the request for the second photo pass.
      await new Promise<void>((resolve) => (answerLate = resolve))
      await route.continue()
    },
    { times: 1 },
  )
  await openPhoto(page, 1)
  await swipe(page)
  await expect(previewer(page)).toContainText('2 / 5')
  const late = page.waitForResponse(
    (reply) => !!reply.request().postData()?.includes('photo-1') && reply.url().includes('Get_Image_Comment'),
  )
  answerLate()
  await (await late).finished()
  // Gives the page time to act on the late reply. Checked at once, the 0 could pass before a wrong
  // 99+ appeared.
  await page.waitForTimeout(100)
  await expect(button(page, '赞')).toHaveText('0')
})

test('who may not rate only sees the marks', async ({ page }) => {
  await shown(page).getByRole('switch', { name: '可评价' }).tap()
  await openPhoto(page, 1)
  await expect(button(page, '赞')).toBeDisabled()
  await expect(button(page, '踩')).toBeDisabled()
  await button(page, '设为封面').tap()
  await expect(page.getByLabel('事件')).toHaveText('longPress {"index":0}')
})

test('a photo is saved', async ({ page }) => {
  await openPhoto(page, 4)
  // The wait is set up before the tap and awaited after it; started later, it could miss the
  // download.
  const download = page.waitForEvent('download')
  await button(page, '保存').tap()
  expect((await download).suggestedFilename()).toBe('banner.jpg')
  await expect(page.getByText('已保存至相册')).toBeVisible()
})

test('a video plays until it is tapped; a photo that does not load is reported', async ({ page }) => {
  const row = shown(page).getByText('视频和失效的图片')
  const video = previewer(page).locator('video')
  await row.tap()
  await video.tap()
  await expect(previewer(page)).toBeHidden()
  await row.tap()
  await expect(video).toBeVisible()
  await swipe(page)
  // The second entry fails to load and is reported by its index, 1. The video is then removed from
  // the document, not just hidden.
  await expect(page.getByLabel('事件')).toHaveText('errorImage 1')
  await expect(video).toHaveCount(0)
})

test('the back key closes the previewer, and an empty list opens none', async ({ page }) => {
  await openPhoto(page, 1)
  await expect(previewer(page)).toBeVisible()
  await page.goBack()
  await expect(previewer(page)).toBeHidden()
  // The step back was used up by closing the previewer, so the address is still that of the page
  // beneath.
  await expect(page).toHaveURL(/dev\/preview$/)
  await shown(page).getByText('没有图片', { exact: true }).tap()
  await expect(page.getByText('没有图片信息')).toBeVisible()
  await expect(previewer(page)).toBeHidden()
})
