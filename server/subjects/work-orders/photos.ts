/*
 * Lists, adds and deletes the photos of a task. A photo points to its subject through shows and
 * shownId: 'imgRequires' with the id of a requirement, two empty strings for a casual one, other
 * names for records such as parts. Listing goes through seenPlan, uploading through workedPlan.
 * Uploads from here and from entries end in addPhotos, which leaves out what the same person has
 * already sent for the same place.
 */
import type { PageResult } from '@/core/records'
import type { ConstructionImg, ImgRequireGroup } from '@/features/plans/records'
import { keepPhoto } from '../../core/files'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { seenPlan } from '../plans/access'
import { toPhoto } from '../projects/photos'
import type { Photo } from '../projects/tables'
import { workedPlan } from './access'

interface PlanQuery extends PageQuery {
  planId: string
}

interface Upload {
  /** The texts to print on photos, as JSON. */
  textList?: string
  workOrderId?: string
}

export const photos: Calls = ({ on, store }) => {
  /** The newest first: who has just taken a photo looks for it. */
  const photosOf = (planId: string, shows: Photo['shows'][], shownId?: string) =>
    store.photos
      .list({ planId })
      .filter((photo) => shows.includes(photo.shows) && (shownId === undefined || photo.shownId === shownId))
      .toReversed()
      .map((photo): ConstructionImg => toPhoto(store, photo))
  const ofRequirement = (planId: string, imgReqId = '') =>
    photosOf(planId, [imgReqId ? 'imgRequires' : ''], imgReqId)

  on<PlanQuery>('POST api/Project/ConstructionImgList', ({ body, user }): PageResult<ImgRequireGroup> => {
    const { planId } = seenPlan(store, user, body.planId)
    const groups = store.imgRequires.list({ planId }).map((group): ImgRequireGroup => {
      const taken = ofRequirement(planId, group.imgReqId)
      // Of 3 required photos, 2 taken give status 1, and the third turns it to 0.
      const status = taken.length >= group.requireCount ? 0 : 1
      return { ...group, status, imgCount: taken.length, con_ImgPathList: taken }
    })
    // Casual photos come last as a group of their own, without the fields of a requirement.
    const casual = ofRequirement(planId)
    return paged([...groups, { status: 0, imgCount: casual.length, con_ImgPathList: casual }], body)
  })

  on<PlanQuery & { imgReqId?: string }>(
    'POST api/Project/ConstructionImgPathList',
    ({ body, user }): PageResult<ConstructionImg> =>
      paged(ofRequirement(seenPlan(store, user, body.planId).planId, body.imgReqId), body),
  )

  on<PlanQuery>('POST api/ConstructionPlan/PlanImgList', ({ body, user }): PageResult<ConstructionImg> =>
    paged(photosOf(seenPlan(store, user, body.planId).planId, ['', 'imgRequires']), body),
  )

  on<Upload & { planId: string; imgReqId?: string }>(
    'POST api/WorkOrder/ConstructionImgAdd',
    async ({ body, files, user }) => {
      const { planId } = workedPlan(store, user, body.planId)
      // shows and shownId are set as a pair, since ofRequirement looks for both.
      const shownId = body.imgReqId ? store.imgRequires.get(body.imgReqId).imgReqId : ''
      await addPhotos(store, user, files, body, { planId, shows: shownId ? 'imgRequires' : '', shownId })
    },
  )

  on<{ imgId: string }>('POST api/WorkOrder/ConstructionImgDetele', ({ body, user }) => {
    const { imgId, planId, shows, photographer } = store.photos.get(body.imgId)
    // Photographers may delete their own photos whatever the state of the order. Others may delete
    // just photos of records such as parts, and need an order under way or the right to manage.
    if (photographer !== user.id) {
      if (!shows || shows === 'imgRequires') throw new Refusal('只能删除自己拍摄的照片')
      workedPlan(store, user, planId)
    }
    store.photos.remove(imgId)
  })
}

/** Adds what a user uploads to the photos of a task. The app sends a photo again when the reply to it got lost. */
export async function addPhotos(
  store: Store,
  { id: photographer }: User,
  files: File[],
  { textList = '[]', workOrderId = '' }: Upload,
  fields: Partial<Photo> & Pick<Photo, 'planId'>,
) {
  if (!files.length) throw new Refusal('请选择文件')
  const { prjInfoId } = store.plans.get(fields.planId)
  // fields is spread over the defaults, so a missing isAfter is compared as false. A photo counts
  // as repeated within the same task, record, side and photographer, so one picture may still
  // serve both before and after.
  const kept = store.photos
    .list({ shows: '', shownId: '', isAfter: false, ...fields, photographer })
    .map(({ path }) => Buffer.from(store.files.get(fileId(path)).content))
  for (const file of files) {
    const content = Buffer.from(await file.arrayBuffer())
    // Compared byte by byte, whatever the file is called. Skipping instead of throwing lets the
    // repeated call end as a success.
    if (kept.some((other) => other.equals(content))) continue
    const addresses = await keepPhoto(store, file, JSON.parse(textList) as string[])
    store.photos.add({ ...fields, ...addresses, prjInfoId, workOrderId, photographer })
  }
}

/**
 * A path ending in "/a%20b.jpg" gives the id "a b.jpg".
 */
const fileId = (path: string) => decodeURIComponent(path.split('/').at(-1)!)
