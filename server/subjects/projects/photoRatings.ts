import type { ImageComment } from '@/core/records'
import type { Calls } from '../../core/subject'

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
    const { isCancel, content } = body
    const own = { imageId: String(body.imageId), opType: body.opType, userId: user.id }
    const held = store.photoMarks.find(own)
    if (held) store.photoMarks.remove(held.id)
    if (!isCancel) store.photoMarks.add({ ...own, content })
  })
}
