/*
 * Counts the up and down marks of a photo and records those of the calling user. A mark is a row
 * in store.photoMarks with photo, user and opType; the first call counts these rows, the second
 * one replaces or removes the user's own.
 */
import type { ImageComment } from '@/core/records'
import type { Store } from '../../core/store'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkSeen } from './rights'

interface Rating {
  imageId: string
  /** 1 an up mark, 0 a down mark. */
  opType: 0 | 1
  /** Takes the mark back. */
  isCancel: boolean
  /** Why the photo is bad. */
  content: string
}

export const photoRatings: Calls = ({ on, store }) => {
  on<{ imageId: string }>('POST api/Project/Get_Image_Comment', ({ body, user }): ImageComment => {
    const marks = store.photoMarks.list({ imageId: body.imageId })
    // The order of [1, 0] decides which list is up and which is down.
    const [up, down] = [1, 0].map((opType) => marks.filter((mark) => mark.opType === opType)) as [
      typeof marks,
      typeof marks,
    ]
    const isOwn = (mark: { userId: string }) => mark.userId === user.id
    return {
      topCount: up.length,
      stepOnCount: down.length,
      top: up.some(isOwn),
      stepOn: down.some(isOwn),
    }
  })

  on<Rating>('POST api/Project/Add_Image_Comment', ({ body, user }) => {
    checkPhotoSeen(store, user, body.imageId)
    const { isCancel, content } = body
    const own = { imageId: String(body.imageId), opType: body.opType, userId: user.id }
    const held = store.photoMarks.find(own)
    // The earlier mark goes in either case, so marking twice leaves one row, with the newer
    // content.
    if (held) store.photoMarks.remove(held.id)
    if (!isCancel) store.photoMarks.add({ ...own, content })
  })
}

function checkPhotoSeen(store: Store, user: User, imageId: string) {
  // Photos of both kinds can be marked; an id that is not among the epoxy photos is looked up in
  // store.photos.
  const epoxyPhoto = store.epoxyPhotos.find({ id: imageId })
  checkSeen(store, user, epoxyPhoto?.prjId ?? store.photos.get(imageId).prjInfoId)
}
