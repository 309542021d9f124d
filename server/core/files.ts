import { randomUUID } from 'node:crypto'
import { extname } from 'node:path'
import type { Hono } from 'hono'
import type { FileRecord } from '@/core/records'
import type { Store } from './store'
import { toPdf } from './pdf'
import { photoAddresses } from './photos'

/** Keeps an uploaded file. Its address can be opened without a session, as a picture on a page is. */
export async function keepFile(store: Store, file: File, textList?: string[]): Promise<FileRecord> {
  const { name, type } = file
  // The app tells the kind of a file by the end of its address.
  const id = randomUUID() + extname(name)
  const kept = store.files.put({ id, type, textList, content: await file.arrayBuffer() })
  const { path, path_W } = photoAddresses(kept)
  return { id, name, url: path, filePath: path, filePath_W: path_W }
}

/** Keeps an uploaded photo or video and gives its addresses, as the table of photos has them. */
export async function keepPhoto(store: Store, file: File, textList: string[]) {
  const { id } = await keepFile(store, file, textList)
  return photoAddresses(store.files.get(id))
}

/** Keeps a document that the platform writes itself, and gives its address. */
export function keepDocument(store: Store, id: string, title: string, lines: string[]) {
  const content = toPdf(title, lines)
  return photoAddresses(store.files.put({ id, type: 'application/pdf', content })).path
}

/** Keeps a picture that the platform draws itself, and gives its address. */
export function keepDrawing(store: Store, id: string, svg: string) {
  const content = new TextEncoder().encode(svg).buffer
  return photoAddresses(store.files.put({ id, type: 'image/svg+xml', content })).path
}

export function serveFiles(app: Hono, store: Store) {
  // The files of calendar tasks, work reports and exams are asked for by their ids alone.
  const addresses = [
    '/platform/files/:id',
    ...['worktime', 'workreport', 'exam'].map((subject) => `/platform/proc/api/${subject}/attach/:id`),
  ]
  app.on('GET', addresses, ({ req, body }) => {
    const file = store.files.find({ id: req.param('id') })
    if (!file) return body(null, 404)
    return body(file.content, 200, {
      'Content-Type': file.type,
      'Cache-Control': 'max-age=31536000, immutable',
      // What users upload must not run as a page of the app.
      'Content-Security-Policy': 'sandbox',
      'X-Content-Type-Options': 'nosniff',
    })
  })
}
