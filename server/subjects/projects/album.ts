/*
 * Lists a project's photos, adds new ones and makes one of them the cover. Seeing the project is
 * enough to list and add, while the cover needs the right to manage it. addToAlbum is the way in
 * for new photos and leaves the check of rights to its caller.
 */
import type { PageResult } from '@/core/records'
import type { MapDepotImg } from '@/features/projects/records'
import { fileType } from '@/core/fileType'
import { latestBy } from '../../core/dates'
import { keepPhoto } from '../../core/files'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { log } from './log'
import { toPhoto } from './photos'
import { managedProject, seenProject } from './rights'

export const album: Calls = ({ on, store }) => {
  on<PageQuery & { prjInfoId: string }>(
    'POST api/Project/PrjMapDepot',
    ({ body, user }): PageResult<MapDepotImg> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      const planNames = new Map(
        store.plans.list({ prjInfoId }).map(({ planId, planName }) => [planId, planName]),
      )
      const nameOf = (userId: string) => store.users.get(userId).name
      // The search matches the photographer or the task, and a photo without a known task counts
      // as having an empty task name. Sorting is stable, so the reversal before it puts the one
      // added last first among photos of the same createTime.
      const found = store.photos
        .list({ prjInfoId })
        .filter(({ photographer, planId }) =>
          hasText([nameOf(photographer), planNames.get(planId) ?? ''], body.searchValue),
        )
        .toReversed()
        .toSorted(latestBy('createTime'))
      const page = paged(found, body)
      return { ...page, items: page.items.map((photo) => toPhoto(store, photo)) }
    },
  )

  on<{ prjInfoId: string; textList?: string }>('POST api/Project/Snapshot', async ({ body, files, user }) => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    if (!files.length) throw new Refusal('请选择照片')
    await addToAlbum(store, user, prjInfoId, files, body.textList)
  })

  on<{ prjInfoId: string; imagePath: string }>('POST api/Project/CreatePrjCover', ({ body, user }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInfoId)
    // Searched only among this project's photos, so a path from elsewhere is refused; either of a
    // photo's two paths will do.
    const photo = store.photos
      .list({ prjInfoId })
      .find(({ path, path_W }) => [path, path_W].includes(body.imagePath))
    if (!photo || fileType(photo.path) !== 'image') throw new Refusal('请选择项目的照片')
    store.projects.change(prjInfoId, { prjCover: body.imagePath })
    log(store, user, prjInfoId, 'changed', '更换项目封面')
  })
}

/** Puts photos, with these texts printed on them, into the album of a project. */
export async function addToAlbum(
  store: Store,
  user: User,
  prjInfoId: string,
  files: File[],
  textList = '[]',
) {
  // Parsed before the first file is kept, so a malformed text fails with nothing stored.
  const texts = JSON.parse(textList) as string[]
  // Files are awaited one by one, which keeps the album in the order they were sent.
  for (const file of files)
    store.photos.add({ prjInfoId, photographer: user.id, ...(await keepPhoto(store, file, texts)) })
}
