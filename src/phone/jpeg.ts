export interface JpegOrder {
  picture: File
  mostBytes: number
}

/** A browser that is short of memory ends a worker without a word. */
const longest = 30_000

/** Turns a picture into a JPEG that is small enough, if it can. It is drawn in a worker, so that the page doesn't freeze. */
export async function toJpeg(picture: File, mostBytes: number) {
  const worker = new Worker(new URL('jpeg.worker.ts', import.meta.url), { type: 'module' })
  const jpeg = await new Promise<Blob | undefined>((resolve) => {
    worker.addEventListener('message', ({ data }) => resolve(data))
    worker.addEventListener('error', () => resolve(undefined))
    setTimeout(resolve, longest)
    // oxlint-disable-next-line unicorn/require-post-message-target-origin -- only windows have one
    worker.postMessage({ picture, mostBytes } satisfies JpegOrder)
  })
  worker.terminate()
  return jpeg && new File([jpeg], picture.name.replace(/(\.\w+)?$/, '.jpg'), { type: jpeg.type })
}
