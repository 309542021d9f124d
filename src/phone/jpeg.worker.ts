/*
 * Draws a picture as a JPEG away from the page, and shrinks it until it fits the size ordered.
 */
import type { JpegOrder } from './jpeg'

/** Some phones draw no more on a canvas. */
const mostPixels = 16_000_000

addEventListener('message', async ({ data }: MessageEvent<JpegOrder>) => {
  // A failure is answered too, so the page needn't wait for its time limit.
  postMessage(await toJpeg(data).catch(() => undefined))
})

async function toJpeg({ picture, mostBytes }: JpegOrder) {
  const bitmap = await createImageBitmap(picture)
  // 8000 × 6000 pixels give a scale of about 0.58; smaller pictures are never enlarged.
  let scale = Math.min(1, Math.sqrt(mostPixels / (bitmap.width * bitmap.height)))
  let jpeg = await draw(bitmap, scale)
  while (jpeg.size > mostBytes) {
    // Bytes grow roughly with the area, hence the root: four times too large gives 0.95 × 0.5 =
    // 0.475.
    scale *= 0.95 * Math.sqrt(mostBytes / jpeg.size)
    jpeg = await draw(bitmap, scale)
  }
  return jpeg
}

function draw(bitmap: ImageBitmap, scale: number) {
  const [width, height] = [Math.round(bitmap.width * scale), Math.round(bitmap.height * scale)]
  const canvas = new OffscreenCanvas(width, height)
  const context = canvas.getContext('2d')!
  // A JPEG knows no transparency.
  context.fillStyle = '#fff'
  context.fillRect(0, 0, width, height)
  context.drawImage(bitmap, 0, 0, width, height)
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.85 })
}
