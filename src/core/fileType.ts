import { imageTable } from './pictures'
import type { PictureKey } from './pictures'

type FileKind = 'video' | 'image' | 'audio' | 'blob' | 'otherType'
type Extensions<Name extends string> = Partial<Record<Name, string[]>>

const kinds: Extensions<FileKind> = {
  image: ['png', 'jpg', 'jpeg', 'bmp', 'gif', 'webp', 'psd', 'svg', 'tiff', 'heic', 'heif', 'jfif'],
  video: ['mp4', 'avi', 'mov', 'rmvb', 'rm', 'flv', '3gp'],
  audio: ['cda', 'wav', 'mp3', 'wmv', 'flac', 'aac'],
  blob: ['pdf', 'docx', 'doc', 'xls', 'xlsx', 'txt'],
}

const pictures: Extensions<PictureKey> = {
  zipPng: ['zip'],
  xlsPng: ['xls', 'xlsx'],
  wordPng: ['doc', 'docx'],
  pdfPng: ['pdf'],
  txtPng: ['txt'],
  pptPng: ['ppt', 'pptx'],
  photoImage: ['png', 'jpeg', 'jpg'],
}

/** Some addresses carry a query behind the name. */
const extension = (path: string) => /\.(\w+)(?:\?[^/]*)?$/.exec(path)?.[1]!.toLowerCase() ?? ''

const find = <Name extends string>(table: Extensions<Name>, wanted: string) =>
  (Object.keys(table) as Name[]).find((name) => table[name]?.includes(wanted))

/** The kind of a file by its name. One without an extension is taken for a picture. */
export function fileType(name?: string | null): FileKind {
  if (!name) return 'otherType'
  return find(kinds, extension(name)) ?? (extension(name) ? 'otherType' : 'image')
}

/** The picture that stands for a file in a list. */
export const statusFileUrl = ({ path }: { path?: string | null }) =>
  imageTable[path ? (find(pictures, extension(path)) ?? 'qitaPng') : 'loadFail']
