/*
 * Lists, adds and deletes photos of epoxy projects and of the records within their orders, and
 * sets a project's cover. A photo is filed under its project, the name of a kind and the id of a
 * record; when the last two are missing it belongs to the project itself. Adding and deleting
 * share one check, which follows a record to its order and asks whether the user may record there.
 */
import type { PageResult } from '@/core/records'
import type { EpoxyPhoto, PhotoOwner } from '@/features/epoxy-records/records'
import { fileType } from '@/core/fileType'
import { latestBy } from '../../core/dates'
import { keepPhoto } from '../../core/files'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkRole, managedEpoxyProject, seenEpoxyProject } from '../projects/rights'
import { recordedPlan } from './access'

/**
 * Where a photo belongs. The project is always named, the record only for photos of a record.
 */
type Owner = { prjId: string } & Partial<PhotoOwner>

const ofProject = 'qel_Epoxy_PrjImgs'

/** The order whose record photos show, by the name of their kind. Two of them differ in one letter alone. */
const planIds: Record<string, (store: Store, id: string) => string> = {
  qel_Epoxy_ProcessInfo: (store, id) => store.epoxyProcessItems.get(id).planId,
  Qel_Epoxy_ShipDat: (store, id) => store.epoxyHardness.get(id).planId,
  qel_Epoxy_ShipDat: (store, id) => store.epoxyPouringRows.get(id).planId,
}

/**
 * Also used by the hardness calls, to tell whether a record has photos and to remove them with it.
 */
export const photosOf = (store: Store, commonBusName: string, commonId: string) =>
  store.epoxyPhotos.list({ commonBusName, commonId })

export const photos: Calls = ({ on, store }) => {
  on<PageQuery & Owner>('POST PROC api/qel_Epoxy_PrjImgs/page', ({ body, user }): PageResult<EpoxyPhoto> => {
    const { id: prjId } = seenEpoxyProject(store, user, body.prjId)
    // The same defaults as when adding, so project photos are found under '' and the project's
    // kind.
    const { commonId = '', commonBusName = ofProject } = body
    const nameOf = (userId: string) => store.users.get(userId).name
    // The uploader's name is joined in before filtering, because the search covers it as well as
    // the time.
    const found = store.epoxyPhotos
      .list({ prjId, commonId, commonBusName })
      .map((photo) => ({ ...photo, createName: nameOf(photo.createBy) }))
      .filter(({ createName, createTime }) => hasText([createName, createTime], body.searchValue))
    // Sorting is stable, so reversing first puts the later of two photos with the same time ahead.
    return paged(found.toReversed().toSorted(latestBy('createTime')), body)
  })

  on<Owner & { textList?: string }>('POST PROC api/qel_Epoxy_PrjImgs/add', async ({ body, files, user }) => {
    const { prjId, commonId = '', commonBusName = ofProject } = body
    // Comes before the files are kept, so a refused upload stores nothing.
    checkPhotographer(user, { prjId, commonId, commonBusName })
    if (!files.length) throw new Refusal('请选择照片')
    // The lines of text arrive as JSON within the form; without them the list is empty.
    const textList = JSON.parse(body.textList ?? '[]') as string[]
    // One after another, so the photos are added in the order they were sent.
    for (const file of files) {
      const { path, path_T, path_W } = await keepPhoto(store, file, textList)
      const addresses = { filePath: path, filePath_T: path_T, filePath_W: path_W }
      store.epoxyPhotos.add({ prjId, commonId, commonBusName, ...addresses, createBy: user.id })
    }
  })

  on<{ id: string }>('POST PROC api/qel_Epoxy_PrjImgs/delete', ({ body, user }) => {
    const photo = store.epoxyPhotos.get(body.id)
    if (photo.createBy !== user.id) throw new Refusal('只能删除自己上传的照片')
    // Having taken the photo isn't enough: a worker can't delete his own from a record whose order
    // is resting.
    checkPhotographer(user, photo)
    store.epoxyPhotos.remove(photo.id)
  })

  on<{ prjInfoId: string; fileId: string }>('POST PROC api/qel_Epoxy_PrjImgs/addCover', ({ body, user }) => {
    const { id: prjId } = managedEpoxyProject(store, user, body.prjInfoId)
    const { filePath, ...photo } = store.epoxyPhotos.get(body.fileId)
    // The project must match the one whose rights were checked, and the file must be an image, as
    // it becomes the cover.
    if (photo.prjId !== prjId || fileType(filePath) !== 'image') throw new Refusal('请选择项目的照片')
    store.epoxyProjects.change(prjId, { coverImg: filePath })
  })

  /** Photos of a project are for everybody in it, those of a record for who may change that. */
  function checkPhotographer(
    user: User,
    { prjId, commonId, commonBusName }: Required<Omit<Owner, 'commonType'>>,
  ) {
    // Project photos need no record, so the check ends with the role in the project.
    if (commonBusName === ofProject) return checkRole(store, user, prjId)
    const planIdOf = planIds[commonBusName]
    if (!planIdOf) throw new Refusal('照片类型不存在')
    // The project named by the caller must be that of the record's order; otherwise the photo
    // would be filed under a project it has nothing to do with.
    if (recordedPlan(store, user, planIdOf(store, commonId)).prjId !== prjId)
      throw new Refusal('该记录不属于当前项目')
  }
}
