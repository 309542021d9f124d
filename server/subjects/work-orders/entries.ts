/*
 * Lets people read and fill in what a task asks for, its requirements, service parts and
 * measurements, and add photos to them. Calls that name one record load it by its id and take the
 * planId from the stored record, not from the request, so the rights are checked on the task to
 * which the record belongs. Reading goes through seenPlan or seenParts, writing through
 * workedPlan, which also wants an order under way unless the user manages the work. Uploads end in
 * addPhotos, filed by record and by whether they show the state after the work.
 */
import type { PageResult } from '@/core/records'
import type { ListedMeasurement, PrjGatherPartDetail, QelEqServiceBomDetail } from '@/features/plans/records'
import { timeText } from '../../core/dates'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { seenParts, seenPlan } from '../plans/access'
import type { PartsQuery } from '../plans/access'
import type { GatherPart } from '../plans/tables'
import { photosOf } from '../projects/photos'
import { workedPlan } from './access'
import { addPhotos } from './photos'

interface Upload {
  textList?: string
  workOrderId?: string
}

/** What people write and photograph for the requirements, parts and measurements of a task. */
export const entries: Calls = ({ on, store }) => {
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

  on<{ id: string }>(
    'POST api/qel_Hr_Model_Bom/serviceBomDetaile',
    ({ body, user }): QelEqServiceBomDetail => {
      const part = store.serviceBoms.get(body.id)
      seenPlan(store, user, part.planId)
      const photos = (isAfter: boolean) => photosOf(store, 'serviceBoms', part.id, isAfter)
      return { ...part, beforeRepair: photos(false), afterRepair: photos(true) }
    },
  )

  on<{ id: string; maintDesc?: string; maintType?: string }>(
    'POST api/qel_Hr_Model_Bom/updateServiceBomDetaile',
    ({ body, user }) => {
      // A field left out is stored as '', so a call that sends maintType alone empties maintDesc,
      // and the part drops out of the order's bomCompleteCount.
      const { id, planId } = store.serviceBoms.get(body.id)
      workedPlan(store, user, planId)
      // A typed conclusion is none of the code table.
      store.serviceBoms.change(id, { maintDesc: body.maintDesc ?? '', maintType: body.maintType ?? '' })
    },
  )

  const toMeasurement = (part: GatherPart): PrjGatherPartDetail => {
    const photos = (isAfter: boolean) => photosOf(store, 'gatherParts', part.partId, isAfter)
    return { ...part, beforeRepairList: photos(false), afterRepairList: photos(true) }
  }

  on<{ partId: string }>('POST api/Project/PrjGatherPartDetail', ({ body, user }) => {
    const part = store.gatherParts.get(body.partId)
    seenPlan(store, user, part.planId)
    return toMeasurement(part)
  })

  on<PageQuery & PartsQuery>(
    'POST api/Project/PrjGatherPartDetailList',
    ({ body, user }): PageResult<ListedMeasurement> => {
      // Paged first, so photos are looked up for the parts of one page and not for the whole list.
      const page = paged(seenParts(store, user, body), body)
      return {
        ...page,
        items: page.items.map((part) => ({ ...toMeasurement(part), elseContent: part.remarks })),
      }
    },
  )

  on<GatherPart>('POST api/Project/UpdatePrjGatherPart', ({ body, user }) => {
    const { partId, planId } = store.gatherParts.get(body.partId)
    workedPlan(store, user, planId)
    // The body is typed as a whole GatherPart, but just these four fields are taken over, so a
    // planId in it cannot move the measurement to another task.
    const { consultContent, deteCtionContent, retestContent, remarks } = body
    store.gatherParts.change(partId, { consultContent, deteCtionContent, retestContent, remarks })
  })

  // Registers one upload call for each entry of uploads. That const stands below, so entries can
  // run only once this module has loaded.
  for (const { path, shows, idName, kindName, after } of uploads)
    on<Upload & Record<string, string>>(`POST ${path}`, async ({ body, files, user }) => {
      const shownId = String(body[idName])
      const { planId } = store[shows].get(shownId)
      workedPlan(store, user, planId)
      // For a measurement a partImgType of '1' means after; another value, or none, files the
      // photo under before.
      const isAfter = body[kindName] === after
      await addPhotos(store, user, files, body, { planId, shows, shownId, isAfter })
    })
}

/** Each kind of record has its own names for its id and for when a photo was taken. */
const uploads = [
  {
    path: 'api/ConstructionPlan/AddPlanRequireImg',
    shows: 'planRequires',
    idName: 'requireId',
    kindName: 'fileType',
    after: '5',
  },
  {
    path: 'api/qel_Hr_Model_Bom/addQelEqServiceBomImg',
    shows: 'serviceBoms',
    idName: 'bomId',
    kindName: 'fileType',
    after: '7',
  },
  {
    path: 'api/Project/AddPrjGatherPartImg',
    shows: 'gatherParts',
    idName: 'partId',
    kindName: 'partImgType',
    after: '1',
  },
] as const
