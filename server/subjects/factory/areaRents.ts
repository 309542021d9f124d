/*
 * Lets a user apply for hours in a factory, then list, read and cancel what they applied for. An
 * application passes through readRent, which checks it against the factory, the area, the project
 * and the schedule before anything is put in the store. The state of a rent is worked out by
 * statusOf from today's date and its arrangements whenever it is asked for. Reading and cancelling
 * go through ownRent, so a rent answers to its creator alone.
 */
import { randomUUID } from 'node:crypto'
import { dayText } from '@/core/dates'
import type { PageResult } from '@/core/records'
import type { AreaRent, AreaRentInput, AreaRentItem, RentArrangement } from '@/features/factory/records'
import { timeText } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged, Refusal } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { checkSeen } from '../projects/rights'
import { openFactory } from './factories'
import { projectTexts } from './projects'
import { photosOf, removePhoto } from './rentPhotos'
import { checkFree, dayOf } from './schedule'
import type { Rent } from './tables'

interface RentQuery extends PageQuery {
  factoryId?: string | null
  /** 0 all, 1 to come, 2 in use, 3 past. */
  rentStates?: number
}

/**
 * One wanted state can cover several results of statusOf: 3, past, takes in both the done and the
 * never arranged.
 */
const statusesOf: Record<number, number[]> = { 1: [1, 2], 2: [3], 3: [4, 5] }

export const areaRents: Calls = ({ on, store }) => {
  // The id is handed out before the rent exists, so that an application sent twice carries the
  // same one and is recognised.
  on('GET api/Common/GetNewId', () => randomUUID())

  on<AreaRentInput>('POST api/qel_SF_Area_Info/applyForRegionRent', ({ body, user }) => {
    const known = store.areaRents.find({ id: body.id })
    // The reply to the first try may have been lost.
    if (known && (known.createBy !== user.id || statusOf(known) !== 1)) throw new Refusal('该申请已处理')
    // Putting a row under a known id replaces it. Emptying the arrangements loses nothing, because
    // a known rent gets here only in status 1, which means it has none.
    store.areaRents.put({ ...readRent(store, user, body), createBy: user.id, arrangements: [] })
  })

  on<RentQuery>(
    'POST api/qel_SF_Area_Info/areaSchedulingList',
    ({ body, user }): PageResult<AreaRentItem> => {
      // 0 or a missing state finds no entry here, and the filter below then lets all statuses
      // through.
      const statuses = statusesOf[Number(body.rentStates)]
      const found = store.areaRents
        .list({ createBy: user.id })
        .filter((rent) => !body.factoryId || rent.factoryId === String(body.factoryId))
        .filter((rent) => !statuses || statuses.includes(statusOf(rent)))
        .map((rent) => toItem(store, rent))
        .filter(({ areaName = '', factoryName, prjName, prjCode }) =>
          hasText([areaName, factoryName, prjName, prjCode], body.searchValue),
        )
      return paged(found.toReversed(), body)
    },
  )

  on<{ id: string }>('POST api/qel_SF_Area_Info/getSchedulingInfo', ({ body, user }): AreaRent => {
    const rent = ownRent(user, body.id)
    const { factoryId, applyByName, applyByPhone, applyHourPeriod, userCount, createTime, memo } = rent
    return {
      ...toItem(store, rent),
      factoryId,
      applyByName,
      applyByPhone,
      applyHourPeriod,
      userCount,
      createTime,
      memo,
      equipmentImgs: photosOf(store, rent).map(({ id, filePath }) => ({ id, filePath })),
      arrangeOutput: arrangementsOf(store, rent),
    }
  })

  on<{ id: string }>('POST api/qel_SF_Area_Info/cancelScheduling', ({ body, user }) => {
    const rent = ownRent(user, body.id)
    // Applied for and arranged pass. A rent whose days went by without an arrangement has status 5
    // and is refused like one in use.
    if (statusOf(rent) > 2) throw new Refusal('只能取消未开始的租用')
    // Photos are rows of their own with a file behind them, so they are removed along with the
    // rent.
    for (const photo of photosOf(store, rent)) removePhoto(store, photo.id)
    store.areaRents.remove(rent.id)
  })

  function ownRent(user: User, id: string) {
    const rent = store.areaRents.get(id)
    if (rent.createBy !== user.id) throw new Refusal('您没有查看该租用的权限')
    return rent
  }
}

function readRent(store: Store, user: User, input: AreaRentInput) {
  const { id, applyBy, applyByName, applyByPhone, applyHourPeriod = '', memo } = input
  const { id: factoryId, periods } = openFactory(store, input.factoryId)
  // The area is optional: an empty one stays empty and skips both the factory check and the search
  // for free hours.
  const areaId = input.areaId && store.factoryAreas.get(input.areaId).id
  if (areaId && store.factoryAreas.get(areaId).factoryId !== factoryId)
    throw new Refusal('该场地不在所选厂区')
  checkSeen(store, user, input.prjId)
  // Splitting an empty text gives one empty period, which the factory does not offer, so choosing
  // no hours is refused here as well.
  const chosen = applyHourPeriod.split(',')
  if (!chosen.every((period) => periods.includes(period))) throw new Refusal('请选择该厂区的租用时间段')
  const [applyStartTime, applyEndTime] = [input.applyStartTime, input.applyEndTime].map(dayOf) as [
    string,
    string,
  ]
  if (applyStartTime > applyEndTime) throw new Refusal('请选择起止时间')
  // A missing or unreadable count becomes NaN, and the negated comparison refuses that together
  // with zero and negatives.
  if (!id || !applyByName || !applyByPhone || !(Number(input.userCount) > 0)) throw new Refusal('请填写完整')
  if (areaId) checkFree(store, user.id, { areaId, start: applyStartTime, end: applyEndTime, periods: chosen })
  return {
    id,
    factoryId,
    areaId,
    prjId: String(input.prjId),
    applyBy,
    applyByName,
    applyByPhone,
    applyStartTime,
    applyEndTime,
    applyHourPeriod,
    userCount: String(input.userCount),
    memo,
    createTime: timeText(),
  }
}

/** 1 applied for, 2 arranged, 3 in use, 4 done, 5 not arranged in time. */
function statusOf({ applyStartTime, applyEndTime, arrangements }: Rent) {
  // For a rent from the 20th to the 21st: with an arrangement it is 2 on the 19th, 3 on the 20th
  // and 21st, and 4 on the 22nd. Without one it stays 1 through the 21st and turns 5 on the 22nd.
  // The days applied for decide, not those of the arrangement.
  const today = dayText()
  const isOver = today > applyEndTime
  if (!arrangements.length) return isOver ? 5 : 1
  if (isOver) return 4
  return today < applyStartTime ? 2 : 3
}

/**
 * Looks the area up with find, as a rent may have none, while its factory must exist. The first
 * photo serves as the picture.
 */
function toItem(store: Store, rent: Rent): AreaRentItem {
  const { id, factoryId, areaId, prjId, applyStartTime, applyEndTime } = rent
  const { factoryName, address } = store.factories.get(factoryId)
  return {
    id,
    equipmentImg: photosOf(store, rent)[0]?.filePath,
    areaName: store.factoryAreas.find({ id: areaId })?.areaName,
    factoryName,
    factoryAddress: address,
    status: statusOf(rent),
    ...projectTexts(store, prjId),
    applyStartTime,
    applyEndTime,
  }
}

/**
 * An arrangement can lie in another area than the one applied for, so area and factory are read
 * from the arrangement itself. Its periods are joined with semicolons, unlike the commas in the
 * hours applied for.
 */
const arrangementsOf = (store: Store, { arrangements }: Rent): RentArrangement[] =>
  arrangements.map(({ areaId, start, end, periods, docking, dockingPhone }) => {
    const { areaName, factoryId } = store.factoryAreas.get(areaId)
    const { factoryName, address } = store.factories.get(factoryId)
    return {
      arrangeFactoryName: factoryName,
      arrangeFactoryAddress: address,
      arrangeAreaName: areaName,
      arrangeApplyStartTime: start,
      arrangeApplyEndTime: end,
      arrangeApplyHourPeriod: periods.join(';'),
      arrangeDocking: docking,
      arrangeDockingPhone: dockingPhone,
    }
  })
