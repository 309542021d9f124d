/*
 * Tries what the app asks of a phone, using a development page with one entry for each feature:
 * camera and album, upload, position, documents, questions and sharing. Each test starts on that
 * page, and the groups vary what the browser grants or claims to be. Some tests look past the page
 * into the platform's store, to see what arrived or to put a document there first. The last group
 * runs the page as an installed app whose camera refuses.
 */
import { randomBytes } from 'node:crypto'
import { writeFile } from 'node:fs/promises'
import type { Download } from '@playwright/test'
import sharp from 'sharp'
import { expect, shown, test } from './fixtures'
import { install, iPhone, newPhone } from './installed'

/** The same place in Shanghai as a browser tells it, and as Chinese maps have it. */
const wgs84 = { latitude: 31.1774276, longitude: 121.5272106 }
/**
 * The two differ by about 0.0021 degrees of latitude and 0.0043 of longitude, so a comparison to
 * five decimals tells them apart.
 */
const gcj02 = { latitude: 31.175304, longitude: 121.531542 }

/**
 * Makes a real JPEG of 40 by 30 pixels, since these tests need a picture that can be decoded.
 */
const photo = () =>
  sharp({ create: { width: 40, height: 30, channels: 3, background: 'red' } })
    .jpeg()
    .toBuffer()

test.use({ account: 'worker' })
test.beforeEach(async ({ page }) => {
  await page.goto('/#/dev/phone')
  await expect(shown(page)).toContainText('手机功能')
})

test.describe('with a position', () => {
  test.use({ geolocation: wgs84, permissions: ['geolocation'] })

  test('a large picture is uploaded as a small JPEG, with the texts to print on it', async ({
    page,
    platform,
  }) => {
    const top = shown(page)
    const chooser = page.waitForEvent('filechooser')
    await top.getByText('拍照').click()
    await page.getByRole('button', { name: '确认' }).click()
    const noise = { width: 2400, height: 1800, channels: 3 } as const
    // Noise hardly compresses, and level 0 doesn't try: 2400 × 1800 × 3 gives 12,960,000 bytes,
    // far above the 2 MiB checked below. Raw bytes carry no dimensions, so sharp has to be told
    // them.
    const picture = sharp(randomBytes(2400 * 1800 * 3), { raw: noise }).png({ compressionLevel: 0 })
    // The space, the # and the Chinese characters must survive the upload. In the reply, only the
    // extension has changed.
    const file = { name: '水泵 #1.png', mimeType: 'image/png', buffer: await picture.toBuffer() }
    await (await chooser).setFiles(file)
    await expect(top.getByAltText(file.name)).toBeVisible()

    await top.getByText('选择项目').click()
    const upload = page.waitForResponse(/uploadFile/)
    await top.getByText('上传').click()
    expect((await (await upload).json()).data.name).toBe('水泵 #1.jpg')
    const download = page.waitForEvent('download')
    await top.getByText('保存到相册').click()
    // The upload has been answered by now, so the newest file in the store is the one just sent.
    const kept = platform.store.files.list().at(-1)!
    expect((await download).suggestedFilename()).toBe(kept.id)
    expect(kept.content.byteLength).toBeLessThanOrEqual(2 * 1024 * 1024)
    // Should the metadata lack a size, the defaults give a ratio of 0, which fails the check
    // below.
    const { format, width = 0, height = 1 } = await sharp(Buffer.from(kept.content)).metadata()
    expect(format).toBe('jpeg')
    // 2400 / 1800 is 1.333, and two decimals allow a difference below 0.005. That leaves room for
    // rounding when the picture shrinks, but not for distortion.
    expect(width / height).toBeCloseTo(4 / 3, 2)
    // The order counts as well as the content. The time has to look like 2024/05/06 07:08:09, and
    // of the address only the beginning is fixed.
    expect(kept.textList).toEqual([
      'QR2024-017',
      '3号坞排水泵大修',
      '施工照片',
      '蓝海工业服务有限公司',
      'Quorrin号 100003',
      expect.stringMatching(/^\d{4}(\/\d\d){2} \d\d(:\d\d){2}$/),
      expect.stringMatching(/^上海市/),
      '1',
    ])
  })

  test('a file that has changed since it was chosen ends the upload with a word', async ({
    page,
  }, testInfo) => {
    const top = shown(page)
    // A file on disk is needed here, as one given from memory could not change after it was
    // chosen.
    const path = testInfo.outputPath('a.jpg')
    await writeFile(path, await photo())
    const chooser = page.waitForEvent('filechooser')
    await top.getByText('相册').click()
    await (await chooser).setFiles(path)
    await expect(top.getByAltText('a.jpg')).toBeVisible()
    // The browser holds a reference to the file, not its content. Once the file on disk differs
    // from what was chosen, reading it fails.
    await writeFile(path, 'another')
    await top.getByText('选择项目').click()
    // It shows for two seconds only.
    const word = page.getByText('无法读取文件“a.jpg”，请重新选择').waitFor()
    await top.getByText('上传', { exact: true }).click()
    await word
  })

  test('without a project there are no texts for a photo', async ({ page }) => {
    await shown(page).getByText('没有项目').click()
    await shown(page).getByText('上传').click()
    await expect(page.getByText('请先配置项目信息')).toBeVisible()
  })

  test('the position is that of Chinese maps, with or without an address', async ({ page, context }) => {
    const top = shown(page)
    const sent = page.waitForRequest(/GeoCoder/)
    await top.getByText('定位').click()
    const { Lng, Lat } = (await sent).postDataJSON()
    // Five decimals allow an error below 0.000005 degrees, so the untransformed position would not
    // pass.
    expect(Number(Lng)).toBeCloseTo(gcj02.longitude, 5)
    expect(Number(Lat)).toBeCloseTo(gcj02.latitude, 5)
    await expect(top.getByText(/^上海市/)).toBeVisible()

    // This position has no address to show, which leads to the message instead of an error.
    await context.setGeolocation({ latitude: 53.55, longitude: 9.99 })
    await top.getByText('定位').click()
    await expect(top.getByText('未获取定位信息')).toBeVisible()
  })
})

test.describe('where positions are refused', () => {
  test.use({ permissions: [] })

  test('Android shows the way to the settings', async ({ page }) => {
    await shown(page).getByText('定位').click()
    await expect(page.getByRole('dialog')).toContainText('请打开定位权限功能')
    await page.getByRole('button', { name: '确认' }).click()
    await expect(page.getByText('请在系统设置中')).toBeVisible()
  })

  test.describe('on iOS', () => {
    // Only the browser's identification differs from the test above, and it decides whether a
    // dialog or a short message comes before the hint about the settings.
    test.use({ userAgent: iPhone })

    test('a message comes first', async ({ page }) => {
      await shown(page).getByText('定位').click()
      await expect(page.getByText('没有授权定位权限')).toBeVisible()
      await expect(page.getByText('请在系统设置中')).toBeVisible()
    })
  })
})

test('a cancelled choice changes nothing, and of too many files the first are taken', async ({ page }) => {
  const errors: Error[] = []
  // Collects uncaught errors of the page, as a cancelled choice could raise one without anything
  // to see.
  page.on('pageerror', (error) => errors.push(error))
  const top = shown(page)
  const choose = async () => {
    const chooser = page.waitForEvent('filechooser')
    await top.getByText('相册').click()
    return chooser
  }
  const buffer = await photo()
  const photos = ['a.jpg', 'b.jpg', 'c.jpg'].map((name) => ({ name, mimeType: 'image/jpeg', buffer }))
  // Three files are given where two are allowed: the message names both numbers, and two pictures
  // remain.
  await (await choose()).setFiles(photos)
  await expect(page.getByText('最多选择2个文件，您选择了3个')).toBeVisible()
  await page.getByRole('button', { name: '确认' }).click()
  await expect(top.getByRole('img')).toHaveCount(2)

  // Playwright can fill a chooser but not dismiss it, so the event that a browser sends on
  // cancelling is dispatched by hand.
  await (await choose()).element().dispatchEvent('cancel')
  await expect(page.locator('input[type=file]')).toHaveCount(0)
  await expect(top.getByRole('img')).toHaveCount(2)
  expect(errors).toEqual([])
})

// A blob address belongs to the origin of the page that made it. HTML and SVG can contain scripts,
// which would run there with access to the session, so these two are downloaded and the PDF is
// shown.
for (const { type, name, opens } of [
  { type: 'application/pdf', name: 'report.pdf', opens: true },
  { type: 'text/html', name: 'report.html', opens: false },
  { type: 'image/svg+xml', name: 'report.svg', opens: false },
]) {
  test(`a document of type ${type} is ${opens ? 'shown' : 'saved, as it could read the session'}`, async ({
    page,
    platform,
  }) => {
    platform.store.files.put({ id: name, type, content: new ArrayBuffer(8) })
    await page.goto(`/#/dev/phone?file=/platform/files/${name}`)
    // A browser without windows doesn't tell what it shows in them.
    await page.evaluate(() => {
      // The original method is kept before it is replaced. Calling this.click() in the replacement
      // would call itself without end.
      const { click } = HTMLAnchorElement.prototype
      HTMLAnchorElement.prototype.click = function () {
        document.documentElement.dataset.opened = this.href
        click.call(this)
      }
    })
    const outcome = opens ? page.waitForEvent('popup') : page.waitForEvent('download')
    await shown(page).getByText('打开文件').click()
    if (!opens) expect(((await outcome) as Download).suggestedFilename()).toBe(name)
    // For a PDF this is the wait for the new window. After a download it returns at once, as the
    // promise is already settled.
    await outcome
    await expect(page.locator('html')).toHaveAttribute('data-opened', /^blob:/)
  })
}

// In both cases a window can't be opened straight after the download: the first has no recent tap
// to rely on, the second is recognised by its vendor.
for (const { when, browser } of [
  { when: 'after a long download', browser: { userActivation: { isActive: false } } },
  { when: 'after any download on an iPhone', browser: { vendor: 'Apple Computer, Inc.' } },
]) {
  test(`a document opens by another tap ${when}`, async ({ page, platform }) => {
    platform.store.files.put({ id: 'a.pdf', type: 'application/pdf', content: new ArrayBuffer(8) })
    await page.addInitScript((values) => {
      // The script runs inside the page and can't see the test's variables, so the values are
      // handed over as an argument. The own property hides the one navigator inherits.
      for (const [name, value] of Object.entries(values)) Object.defineProperty(navigator, name, { value })
    }, browser)
    await page.goto('/#/dev/phone?file=/platform/files/a.pdf')
    // Going to another hash keeps the document, and init scripts run only when a document is
    // created. Without the reload the changed navigator would not be there.
    await page.reload()
    await shown(page).getByText('打开文件').click()
    await expect(page.getByText('文件已下载')).toBeVisible()
    await expect(page.getByText('打开中')).toBeHidden()
    const viewer = page.waitForEvent('popup')
    await page.getByRole('button', { name: '打开', exact: true }).click()
    await viewer
  })
}

test('two questions are put one after the other', async ({ page }) => {
  const question = page.getByRole('dialog')
  await shown(page).getByText('两个问题').click()
  // The locator must match a single dialog, so this also fails if both questions are open
  // together.
  await expect(question).toContainText('第一个问题')
  await question.getByRole('button', { name: '取消' }).click()
  await expect(question).toContainText('第二个问题')
  await question.getByRole('button', { name: '确认' }).click()
  // The answers arrive in the order of the questions: cancelling gives false, confirming gives
  // true.
  await expect(shown(page).getByText('false,true')).toBeVisible()
})

test.describe('where the browser can share nothing', () => {
  // Reading the clipboard back in the test needs a permission too, not just writing to it.
  test.use({ permissions: ['clipboard-read', 'clipboard-write'] })

  test('the link is copied', async ({ page, platform }) => {
    await shown(page).getByText('分享').click()
    await expect(page.getByText('链接已复制')).toBeVisible()
    const copied = await page.evaluate(() => navigator.clipboard.readText())
    expect(copied).toBe(`${platform.url}/#/pages/home/home`)
  })
})

test.describe('an installed app', () => {
  test.use({ permissions: [] })

  test.beforeEach(async ({ page }) => {
    // The permission starts undecided and is denied when asked for, so the app has to ask before
    // it can learn of the refusal.
    const Camera = {
      checkPermissions: () => ({ camera: 'prompt' }),
      requestPermissions: () => ({ camera: 'denied' }),
    }
    await install(page, { ...newPhone(), Camera })
    // The outer hook has already opened the page, so it has to start again to find the phone that
    // was installed.
    await page.reload()
  })

  test('takes no photo without the camera, and says why', async ({ page }) => {
    await shown(page).getByText('拍照').click()
    await page.getByRole('button', { name: '确认' }).click()
    await expect(page.getByText('您拒绝了相机权限')).toBeVisible()
  })

  test.describe('on iOS', () => {
    test.use({ userAgent: iPhone })

    test('takes no video without the microphone, and says why', async ({ page }) => {
      await shown(page).getByText('拍视频').click()
      await expect(page.getByText('没有授权麦克风权限')).toBeVisible()
    })
  })
})
