/*
 * Tests the scan of equipment codes with a browser whose camera plays a file. `lookAt` writes a
 * picture of a code to that file, and has to do so before the scanning page opens the camera. The
 * rental test takes its code from the page that displays the equipment, and the others make one
 * that belongs to no equipment.
 */
import { writeFile } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import sharp from 'sharp'
import { encodeQR } from 'qr'
import { button, expect, shown, test } from './fixtures'

/** What the phone's camera sees from the time that it is opened. */
const view = join(tmpdir(), `camera-${process.pid}.mjpeg`)

test.use({
  account: 'manager',
  // The flags are added to the launch options that are already set. The path holds the process id,
  // so workers that run side by side do not overwrite each other's picture.
  launchOptions: async ({ launchOptions }, use) =>
    use({
      ...launchOptions,
      args: [
        '--use-fake-ui-for-media-stream',
        '--use-fake-device-for-media-stream',
        `--use-file-for-fake-video-capture=${view}`,
      ],
    }),
})

/**
 * Takes a data URL and decodes the part after its comma. The code is 300 pixels square, and the
 * grey margins make the frame 300 + 2 × 170 = 640 wide and 300 + 2 × 90 = 480 high.
 */
const lookAt = async (code: string) =>
  writeFile(
    view,
    await sharp(Buffer.from(code.split(',')[1]!, 'base64'))
      .resize(300, 300)
      .extend({ top: 90, bottom: 90, left: 170, right: 170, background: '#888' })
      .jpeg()
      .toBuffer(),
  )

test('equipment is rented for a project by the code that stands on it, and given back', async ({
  page,
  platform,
  context,
}) => {
  const { prjInfoId } = platform.store.projects.find({ prjName: '普陀东礁船厂3号坞排水泵大修' })!
  const { id: equipmentId, equipmentName } = platform.store.rentableEquipment.find({ equipmentStatus: 1 })!
  const hall = await context.newPage()
  await hall.goto('/outside/equipment')
  const code = hall.getByRole('figure').filter({ hasText: equipmentName })
  await lookAt((await code.locator('img').getAttribute('src'))!)
  await hall.close()

  await page.goto(`/#/pages/subItem/parent?prId=${prjInfoId}`)
  await button(page, '更多').tap()
  await button(page, '扫码').tap()
  await button(page, '确认租用').tap()
  await expect(button(page, '停止租用')).toBeVisible()
  expect(platform.store.equipmentRents.list({ equipmentId }).at(-1)).toMatchObject({
    prjId: prjInfoId,
    endTime: '',
  })

  await button(page, '停止租用').tap()
  await page.getByRole('button', { name: '确认', exact: true }).tap()
  await expect(button(page, '确认租用')).toBeVisible()
  // A single step back must reach the project, so the scanning page may not remain in between.
  await page.goBack()
  await expect(button(page, '更多')).toBeVisible()
})

test('the code of something else is none of equipment', async ({ page }) => {
  await lookAt(encodeQR('id=1&type=2', 'data-url', { scale: 10 }))
  await page.goto('/#/pages/suborder/reservation/device/scan?prjId=1')
  await expect(page.getByText('这不是设备二维码')).toBeVisible()
  await expect(shown(page).getByText('将设备上的二维码放入框内')).toBeVisible()
})

test('a camera that is taken away can be opened again', async ({ page }) => {
  await lookAt(encodeQR('id=1&type=2', 'data-url', { scale: 10 }))
  await page.goto('/#/pages/suborder/reservation/device/scan?prjId=1')
  const video = shown(page).locator('video')
  await expect(video).toHaveJSProperty('paused', false)
  // `stop()` ends the stream without an `ended` event on the track.
  await video.evaluate((element: HTMLVideoElement) =>
    (element.srcObject as MediaStream).getTracks().forEach((track) => track.stop()),
  )
  await button(page, '重试').tap()
  await expect(video).toBeVisible()
})
