/*
 * Shows the PDF named by the address's `file` parameter, one canvas for each page. `show` opens
 * the file and fills the body with empty canvases; an observer then has `draw` paint those that
 * come near the screen and empties those that leave. A double click switches the enlarged view
 * through a class on the body.
 */
import { getDocument, GlobalWorkerOptions } from 'pdfjs-dist/legacy/build/pdf.mjs'
import type { PDFDocumentProxy } from 'pdfjs-dist'

/** The worker, and what it may ask for: character maps, fonts that a file leaves out, and decoders. */
const aids = Object.fromEntries(
  Object.entries(
    import.meta.glob<string>(
      [
        '/node_modules/pdfjs-dist/legacy/build/pdf.worker.min.mjs',
        '/node_modules/pdfjs-dist/cmaps/*.bcmap',
        '/node_modules/pdfjs-dist/standard_fonts/*.{pfb,ttf}',
        '/node_modules/pdfjs-dist/wasm/*.wasm',
      ],
      { query: '?url&no-inline', import: 'default', eager: true },
    ),
  ).map(([path, url]) => [path.split('/').at(-1)!, url]),
)

GlobalWorkerOptions.workerSrc = aids['pdf.worker.min.mjs']!

/**
 * pdf.js creates this and asks it for files by bare name, the key of `aids`. `useWorkerFetch:
 * false` keeps those requests on this side, where the built addresses are known.
 */
class AidLoader {
  async fetch({ filename }: { filename: string }) {
    return new Uint8Array(await (await fetch(aids[filename]!)).arrayBuffer())
  }
}

async function show(url: string) {
  const file = await getDocument({ url, BinaryDataFactory: AidLoader, useWorkerFetch: false }).promise
  const first = (await file.getPage(1)).getViewport({ scale: 1 })
  const canvases = Array.from({ length: file.numPages }, () => document.createElement('canvas'))
  // The first page's shape stands in for the others until `draw` sets their own.
  for (const canvas of canvases) canvas.style.aspectRatio = `${first.width} / ${first.height}`
  // Runs only once the file and its first page are read, so a failure before leaves the body as it
  // was.
  document.body.replaceChildren(...canvases)

  // A phone has room for a few drawn pages only.
  const observer = new IntersectionObserver(
    (entries) => {
      for (const { target, isIntersecting } of entries) {
        const canvas = target as HTMLCanvasElement
        // pdf.js counts pages from 1. Width 0 gives the pixels back; the page is drawn anew when
        // it returns.
        if (isIntersecting) void draw(file, canvases.indexOf(canvas) + 1, canvas)
        else canvas.width = 0
      }
    },
    { rootMargin: '100%' },
  )
  for (const canvas of canvases) observer.observe(canvas)
}

async function draw(file: PDFDocumentProxy, pageNumber: number, canvas: HTMLCanvasElement) {
  const page = await file.getPage(pageNumber)
  const { width, height } = page.getViewport({ scale: 1 })
  // Sharp enough for the large view.
  const viewport = page.getViewport({ scale: Math.min(innerWidth * devicePixelRatio * 2, 1800) / width })
  // Resizing clears a canvas, so it comes before rendering. A 390 px screen with 3 dots asks for
  // 2340, is held to 1800, and a page 600 wide gets scale 3.
  Object.assign(canvas, { width: viewport.width, height: viewport.height })
  canvas.style.aspectRatio = `${width} / ${height}`
  await page.render({ canvas, viewport }).promise
}

document.addEventListener('dblclick', () => document.body.classList.toggle('large'))

show(new URLSearchParams(location.search).get('file') ?? '').catch((error: unknown) => {
  console.error(error)
  document.querySelector('p')!.textContent = '文件打开失败'
})
