import type { PageResult } from '@/core/records'
import type { PrjGatherPartDetail, QelEqServiceBomDetail } from '@/features/plans/records'
import { timeText } from '../../core/dates'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenPlan } from '../plans/access'
import type { GatherPart } from '../plans/tables'
import { toPhoto } from '../projects/photos'
import type { Photo } from '../projects/tables'
import { workedPlan } from './access'
import { addPhotos } from './photos'

interface Upload {
  textList?: string
  workOrderId?: string
}

/** What people write and photograph for the requirements, parts and measurements of a task. */
export const entries: Calls = ({ on, store }) => {
  const photosOf = (shows: Photo['shows'], shownId: string) => (isAfter: boolean) =>
    store.photos.list({ shows, shownId, isAfter }).map((photo) => toPhoto(store, photo))

  on<{ requireId: string; workRecords?: string }>(
    'POST api/ConstructionPlan/UpdatePlanRequireInfo',
    ({ body, user }) => {
      const { requireId, planId } = store.planRequires.get(body.requireId)
      workedPlan(store, user, planId)
      const workRecords = body.workRecords?.trim()
      if (!workRecords) throw new Refusal('请填写执行记录')
      store.planRequires.change(requireId, {
        workRecords,
        status: 0,
        updateBy: user.id,
        updateTime: timeText(),
      })
    },
  )

  on<Upload & { requireId: string; fileType: string }>(
    'POST api/ConstructionPlan/AddPlanRequireImg',
    async ({ body, files, user }) => {
      const { requireId: shownId, planId } = store.planRequires.get(body.requireId)
      workedPlan(store, user, planId)
      const isAfter = Number(body.fileType) === 5
      await addPhotos(store, user, files, body, { planId, shows: 'planRequires', shownId, isAfter })
    },
  )

  on<{ id: string }>(
    'POST api/qel_Hr_Model_Bom/serviceBomDetaile',
    ({ body, user }): QelEqServiceBomDetail => {
      const part = store.serviceBoms.get(body.id)
      seenPlan(store, user, part.planId)
      const photos = photosOf('serviceBoms', part.id)
      return { ...part, beforeRepair: photos(false), afterRepair: photos(true) }
    },
  )

  on<{ id: string; maintDesc?: string; maintType?: string }>(
    'POST api/qel_Hr_Model_Bom/updateServiceBomDetaile',
    ({ body, user }) => {
      const { id, planId } = store.serviceBoms.get(body.id)
      workedPlan(store, user, planId)
      // A typed conclusion is none of the code table.
      store.serviceBoms.change(id, { maintDesc: body.maintDesc ?? '', maintType: body.maintType ?? '' })
    },
  )

  on<Upload & { bomId: string; fileType: string }>(
    'POST api/qel_Hr_Model_Bom/addQelEqServiceBomImg',
    async ({ body, files, user }) => {
      const { id: shownId, planId } = store.serviceBoms.get(body.bomId)
      workedPlan(store, user, planId)
      const isAfter = Number(body.fileType) === 7
      await addPhotos(store, user, files, body, { planId, shows: 'serviceBoms', shownId, isAfter })
    },
  )

  const toMeasurement = (part: GatherPart): PrjGatherPartDetail => {
    const photos = photosOf('gatherParts', part.partId)
    return { ...part, beforeRepairList: photos(false), afterRepairList: photos(true) }
  }

  on<{ partId: string }>('POST api/Project/PrjGatherPartDetail', ({ body, user }) => {
    const part = store.gatherParts.get(body.partId)
    seenPlan(store, user, part.planId)
    return toMeasurement(part)
  })

  on<PageQuery & { planId: string }>(
    'POST api/Project/PrjGatherPartDetailList',
    ({ body, user }): PageResult<PrjGatherPartDetail> => {
      const { planId } = seenPlan(store, user, body.planId)
      const page = paged(store.gatherParts.list({ planId }), body)
      return { ...page, items: page.items.map(toMeasurement) }
    },
  )

  on<GatherPart>('POST api/Project/UpdatePrjGatherPart', ({ body, user }) => {
    const { partId, planId } = store.gatherParts.get(body.partId)
    workedPlan(store, user, planId)
    const { consultContent, deteCtionContent, retestContent, remarks } = body
    store.gatherParts.change(partId, { consultContent, deteCtionContent, retestContent, remarks })
  })

  on<Upload & { partId: string; partImgType: string }>(
    'POST api/Project/AddPrjGatherPartImg',
    async ({ body, files, user }) => {
      const { partId: shownId, planId } = store.gatherParts.get(body.partId)
      workedPlan(store, user, planId)
      const isAfter = Number(body.partImgType) === 1
      await addPhotos(store, user, files, body, { planId, shows: 'gatherParts', shownId, isAfter })
    },
  )
}
