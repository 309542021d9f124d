import type { ConstructionImg, GatherPartImg, RepairImg } from '@/features/plans/records'
import type { MapDepotImg } from '@/features/projects/records'
import type { Store } from '../../core/store'
import type { Photo } from './tables'

/** A photo as replies carry it: each page has its own names for the same addresses. */
export function toPhoto(
  store: Store,
  { imgId, path, path_T, path_W, photographer, createTime }: Photo,
): MapDepotImg & ConstructionImg & RepairImg & GatherPartImg {
  return {
    imgId,
    partImgId: imgId,
    path,
    path_T,
    path_W,
    mapDepotPath: path,
    mapDepotPath_T: path_T,
    mapDepotPath_W: path_W,
    imgUrl_T: path_T,
    imgUrl_W: path_W,
    createTime,
    photographer,
    photographerCn: store.users.get(photographer).name,
  }
}

/** The photos of a record before or after it was worked on. They name no owner, as all who work on it may delete them. */
export const photosOf = (store: Store, shows: Photo['shows'], shownId: string, isAfter: boolean) =>
  store.photos
    .list({ shows, shownId, isAfter })
    .map((photo) => ({ ...toPhoto(store, photo), photographer: undefined }))
