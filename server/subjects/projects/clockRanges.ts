import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { managedEpoxyProject, managedProject, siteManagers } from './rights'
import type { ClockRange } from './tables'

export const clockRanges: Calls = ({ on, store }) => {
  const add = (prjInfoId: string, { longitude, latitude, rangeName, range }: ClockRange) => {
    if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) throw new Refusal('请选择打卡地点')
    store.clockRanges.add({ prjInfoId, longitude, latitude, rangeName, range })
  }

  on<ClockRange>('POST api/Project/PrjClockingRangeAdd', ({ body, user }) =>
    add(managedProject(store, user, body.prjInfoId, siteManagers).prjInfoId, body),
  )
  on<ClockRange & { prjId: string }>('POST PROC api/qel_Epoxy_PrjClockRange/add', ({ body, user }) =>
    add(managedEpoxyProject(store, user, body.prjId, siteManagers).id, body),
  )
}
