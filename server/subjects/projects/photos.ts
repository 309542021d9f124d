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
