import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'

interface PickedPlace {
  longitude: number
  latitude: number
  rangeName: string
  range: number
}

export const clockRanges: Calls = ({ on, store }) => {
  const add = (prjInfoId: string, { longitude, latitude, rangeName, range }: PickedPlace) => {
    if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) throw new Refusal('请选择打卡地点')
    store.clockRanges.add({ prjInfoId, longitude, latitude, rangeName, range })
  }

  on<PickedPlace & { prjInfoId: string }>('POST api/Project/PrjClockingRangeAdd', ({ body }) =>
    add(store.projects.get(body.prjInfoId).prjInfoId, body),
  )
  on<PickedPlace & { prjId: string }>('POST PROC api/qel_Epoxy_PrjClockRange/add', ({ body }) =>
    add(store.epoxyProjects.get(body.prjId).id, body),
  )
}
