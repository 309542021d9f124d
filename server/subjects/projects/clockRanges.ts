/*
 * Lists, adds and deletes the places where people clock in, for ordinary and for epoxy projects.
 * Both kinds share the table clockRanges, where prjInfoId holds the id of either, so each call has
 * to check rights with the function for its own kind. Changes to ordinary projects are logged,
 * those to epoxy projects aren't.
 */
import type { PageResult } from '@/core/records'
import type { ClockingRange } from '@/features/projects/records'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { worksInEpoxyProject } from '../epoxy-orders/access'
import { log } from './log'
import { managedEpoxyProject, managedProject, seenEpoxyProject, seenProject, siteManagers } from './rights'
import type { ClockRange } from './tables'

export const clockRanges: Calls = ({ on, store }) => {
  const placesOf = (prjInfoId: string, query: PageQuery): PageResult<ClockingRange> => {
    const places = store.clockRanges.list({ prjInfoId })
    // A request without a pageSize gets all places on one page, for instance 12 of 12; one that
    // names a size overrides this.
    return paged(places, { pageSize: places.length, ...query })
  }

  // Some pages ask the one role of the server, some the other.
  for (const path of ['POST', 'POST PROC'] as const)
    on<PageQuery & { prjInfoId: string }>(`${path} api/Project/ClockingRangeList`, ({ body, user }) =>
      placesOf(seenProject(store, user, body.prjInfoId).prjInfoId, body),
    )
  on<PageQuery & { prjId: string }>('POST PROC api/qel_Epoxy_PrjClockRange/page', ({ body, user }) => {
    // Those who work in the project may see its places without further checks; for others
    // seenEpoxyProject decides.
    if (!worksInEpoxyProject(store, user, body.prjId)) seenEpoxyProject(store, user, body.prjId)
    return placesOf(body.prjId, body)
  })

  const add = (prjInfoId: string, { longitude, latitude, rangeName, range }: ClockRange) => {
    // Number.isFinite converts nothing, so missing coordinates, NaN and numbers sent as text are
    // refused, while 0 passes.
    if (!Number.isFinite(longitude) || !Number.isFinite(latitude)) throw new Refusal('请选择打卡地点')
    return store.clockRanges.add({ prjInfoId, longitude, latitude, rangeName, range })
  }

  on<ClockRange>('POST api/Project/PrjClockingRangeAdd', ({ body, user }) => {
    const { prjInfoId } = managedProject(store, user, body.prjInfoId, siteManagers)
    const { rangeName } = add(prjInfoId, body)
    log(store, user, prjInfoId, 'added', `添加打卡地点“${rangeName}”`)
  })
  on<ClockRange & { prjId: string }>('POST PROC api/qel_Epoxy_PrjClockRange/add', ({ body, user }) => {
    add(managedEpoxyProject(store, user, body.prjId, siteManagers).id, body)
  })

  on<{ rangeId: string }>('POST api/Project/PrjClockingRangeDelete', ({ body, user }) => {
    // The request names only the place, so the project whose rights count is read from the stored
    // record.
    const { id, prjInfoId, rangeName } = store.clockRanges.get(body.rangeId)
    managedProject(store, user, prjInfoId, siteManagers)
    store.clockRanges.remove(id)
    log(store, user, prjInfoId, 'deleted', `删除打卡地点“${rangeName}”`)
  })
  on<{ id: string }>('POST PROC api/qel_Epoxy_PrjClockRange/delete', ({ body, user }) => {
    const { id, prjInfoId } = store.clockRanges.get(body.id)
    managedEpoxyProject(store, user, prjInfoId, siteManagers)
    store.clockRanges.remove(id)
  })
}
