/*
 * Checks the kind and the list picture of a file together, as both depend on its extension.
 */
import { expect, test } from 'vitest'
import { fileType, statusFileUrl } from './fileType'
import { imageTable } from './pictures'
import type { PictureKey } from './pictures'

// The two tables differ: HEIC counts as an image but has no picture of its own. In
// `a.png?time=1.5` the query is skipped, so png counts, not 5.
test.each<[path: string, kind: string, picture: PictureKey]>([
  ['/files/a.b.mp4', 'video', 'qitaPng'],
  ['合同.PDF', 'blob', 'pdfPng'],
  ['a.docx', 'blob', 'wordPng'],
  ['a.jpg', 'image', 'photoImage'],
  ['IMG_0001.HEIC', 'image', 'qitaPng'],
  ['a.mp3', 'audio', 'qitaPng'],
  ['a.zip', 'otherType', 'zipPng'],
  ['https://files.example.com/a.png?time=1.5', 'image', 'photoImage'],
  ['https://files.example.com/a', 'image', 'qitaPng'],
  ['README', 'image', 'qitaPng'],
  ['', 'otherType', 'loadFail'],
])('%s is of the kind %s, with the picture %s', (path, kind, picture) => {
  expect(fileType(path)).toBe(kind)
  expect(statusFileUrl({ path })).toBe(imageTable[picture])
})
