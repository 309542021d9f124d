import { fileType } from '@/core/fileType'
import { $store } from '@/core/store'

/** A photo, video or document as the server's subjects describe it: they name its addresses differently. */
export interface PhotoRecord extends Addresses {
  imgId?: string
  partImgId?: string
  id?: string
  /** Of a document. */
  name?: string
  /** Who took it, and that person's name. */
  photographer?: string
  photographerCn?: string
  createBy?: string
  createName?: string
}

/** The file itself; small ("_T") and with texts printed on it ("_W"), where there are such copies. */
type Addresses = { [Name in `${(typeof names)[number]}${(typeof copies)[number]}`]?: string }
const names = ['path', 'mapDepotPath', 'imgUrl', 'filePath'] as const
const copies = ['', '_T', '_W'] as const

/** What a grid shows of such a record. */
export function toPhoto(record: PhotoRecord) {
  const [original, small, printed] = copies.map((copy) =>
    names.map((name) => record[`${name}${copy}`]).find(Boolean),
  )
  const owner = record.photographer ?? record.createBy
  const address = original ?? printed ?? small ?? ''
  return {
    id: record.imgId ?? record.partImgId ?? record.id,
    kind: fileType(address),
    address,
    thumbnail: small ?? address,
    preview: printed ?? address,
    name: record.name,
    photographer: record.photographerCn ?? record.createName,
    /** Some records name nobody. */
    isOwn: !owner || owner === $store.userInfo.id,
  }
}
