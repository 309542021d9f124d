/*
 * Keeps uploads through `keepPhoto` and opens the addresses it gives on the same platform, so that
 * keeping, addressing and drawing are tested together. Real JPEG bytes are drawn; made-up ones
 * show the way back to the upload.
 */
import sharp from 'sharp'
import { expect, test } from 'vitest'
import { startPlatform } from '../testClient'
import { keepPhoto } from './files'

const texts = [
  'QR2024-017',
  '泵 <1 & 2>',
  '施工照片',
  '蓝海',
  'Quorrin号 1',
  '2024/05/06 08:09:10',
  '上海市',
  '1',
]
const { app, store } = startPlatform()

/** A photo taken with the phone held upright: turned by its reader. */
const upright = await sharp({ create: { width: 400, height: 300, channels: 3, background: '#08a283' } })
  .withMetadata({ orientation: 6 })
  .jpeg()
  .toBuffer()

const keep = (content: BlobPart, name: string, type: string) =>
  keepPhoto(store, new File([content], name, { type }), texts)

test('a photo has a small copy, and one with its texts, which stands upright', async () => {
  const { path, path_T, path_W } = await keep(new Uint8Array(upright), 'a.jpg', 'image/jpeg')
  const original = await app.request(path)
  expect(Buffer.from(await original.arrayBuffer())).toEqual(upright)
  const small = await (await app.request(path_T)).arrayBuffer()
  expect(await sharp(small).metadata()).toMatchObject({ width: 240, height: 240 })
  const printed = await (await app.request(path_W)).text()
  // Turning makes 300 × 400 of 400 × 300 pixels, and a photo this small is not enlarged.
  expect(printed).toContain('width="300" height="400"')
  expect(printed).toContain('泵 &#60;1 &#38; 2&#62;')
})

test('what the platform cannot draw is given as it came', async () => {
  const video = await keep('video', 'a.mp4', 'video/mp4')
  expect(new Set(Object.values(video)).size).toBe(1)
  // The type promises a small copy, but drawing fails on these bytes, so its address redirects to
  // the upload.
  const { path, path_T } = await keep('unknown', 'a.heic', 'image/heic')
  expect((await app.request(path_T)).headers.get('Location')).toBe(path)
})
