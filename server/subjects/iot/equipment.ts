/*
 * Lets users rent equipment, end a rent and look through their own rents or those of one piece of
 * equipment. Whether a rent lasts is read from its endTime, while the equipment has a status of
 * its own: 1 when it can be rented and 2 while it is in use. Starting and ending a rent each
 * change both tables, and these must stay in step, or a piece would remain blocked or be rented
 * twice.
 */
import type { PageResult } from '@/core/records'
import type { EquipmentRent, EquipmentRentEntry, EquipmentUse } from '@/features/iot/records'
import { minuteNow } from './tables'
import { hasText } from '../../core/search'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { checkRole, findProject, rolesOf } from '../projects/rights'

interface RentQuery extends PageQuery {
  /** 1 those that last, 2 past ones, 3 all. */
  rentType: number
  factoryId?: string
  equipmentType?: string
}

export const equipment: Calls = ({ on, store }) => {
  on<RentQuery>(
    'POST api/qel_SF_Area_Info/equipmentRentList',
    ({ body, user }): PageResult<EquipmentRentEntry> => {
      const { rentType, factoryId, equipmentType, searchValue } = body
      // An empty list drops a rent and an object keeps it, so flatMap filters and maps in one
      // pass.
      const found = store.equipmentRents.list({ userId: user.id }).flatMap((rent) => {
        const { equipmentName, equipmentCode, equipmentImgs, ...place } = store.rentableEquipment.get(
          rent.equipmentId,
        )
        // Type 3 takes every rent, while 1 and 2 are compared with the state from rentState. An
        // empty factory or equipment type doesn't narrow the list.
        const isWanted =
          (Number(rentType) === 3 || rentState(rent) === Number(rentType)) &&
          (!factoryId || place.factoryId === factoryId) &&
          (!equipmentType || place.equipmentType === equipmentType)
        // A rent may have no project; it is then searched by the equipment's name and code alone.
        const project = findProject(store, rent.prjId)
        const texts = [equipmentName, equipmentCode, project?.prjName ?? '', project?.prjCode ?? '']
        if (!isWanted || !hasText(texts, searchValue)) return []
        const { id, equipmentId, startTime, endTime } = rent
        return {
          id,
          equipmentId,
          equipmentName,
          equipmentCode,
          equipmentImgs,
          factoryName: factoryOf(place.factoryId)?.factoryName,
          prjName: project?.prjName,
          prjCode: project?.prjCode,
          equipmentRentStates: rentState(rent),
          startTime,
          endTime,
        }
      })
      // Reversed before paging, so that the first page begins with the rents added last.
      return paged(found.toReversed(), body)
    },
  )

  // With find, a factory that isn't there leaves its name and address undefined, and the equipment
  // is still shown.
  const factoryOf = (id: string) => store.factories.find({ id })

  on<{ id: string }>('POST api/qel_SF_Area_Info/getEquipmentInfo', ({ body }): EquipmentRent => {
    const found = store.rentableEquipment.get(body.id)
    const factory = factoryOf(found.factoryId)
    return { ...found, factoryName: factory?.factoryName, factoryAddress: factory?.address }
  })

  on<PageQuery & { equipmentId: string }>(
    'POST api/qel_SF_Area_Info/personnelUsageRecords',
    ({ body }): PageResult<EquipmentUse> => {
      // Covers the rents of all users, unlike the list above.
      const found = store.equipmentRents.list({ equipmentId: body.equipmentId }).map((rent) => ({
        id: rent.id,
        userName: store.users.get(rent.userId).name,
        equipmentRentStates: rentState(rent),
        startTime: rent.startTime,
        endTime: rent.endTime,
      }))
      return paged(found.toReversed(), body)
    },
  )

  on<{ equipmentId: string; prjid?: string; planId?: string }>(
    'POST api/qel_SF_Area_Info/addEquipmentRent',
    ({ body, user }) => {
      const { id: equipmentId, equipmentStatus } = store.rentableEquipment.get(body.equipmentId)
      if (equipmentStatus !== 1) throw new Refusal('该设备当前不可租用')
      // A project is optional, but naming one takes a role in it. This is checked before anything
      // is stored.
      if (body.prjid) checkRole(store, user, body.prjid)
      store.equipmentRents.add({ equipmentId, userId: user.id, prjId: body.prjid, planId: body.planId })
      // From now on the check for status 1 refuses others, until endEquipmentRent sets it back.
      store.rentableEquipment.change(equipmentId, { equipmentStatus: 2 })
    },
  )

  on<{ id: string }>('POST api/qel_SF_Area_Info/endEquipmentRent', ({ body, user }) => {
    // The id sent is that of the equipment, not of the rent, so the rent still running is looked
    // up by it.
    const rent = store.equipmentRents.find({ equipmentId: body.id, endTime: '' })
    if (!rent) throw new Refusal('该设备没有在使用中')
    // Besides the user who rented it, anyone with a role in the rent's project may end it.
    const mayEnd = rent.userId === user.id || rolesOf(store, user, rent.prjId).length
    if (!mayEnd) throw new Refusal('该设备正由他人使用')
    // With an end time the rent counts as past, and only then does the equipment become free for
    // the next one.
    store.equipmentRents.change(rent.id, { endTime: minuteNow() })
    store.rentableEquipment.change(rent.equipmentId, { equipmentStatus: 1 })
  })
}

/**
 * Gives 1 while there is no end time and 2 afterwards, the same numbers that rentType uses.
 */
const rentState = ({ endTime }: { endTime: string }) => (endTime ? 2 : 1)
