/*
 * Registers the calls for what is measured in a plan: groups, the parts inside them, and templates
 * that supply names for both. A part stores the planId of its group as well as the gathereId, so
 * rights can be checked from either one. Changes first go through managedPlan, directly or by way
 * of managedGroup and managedPart, and then write to the store. A measurement added to the task
 * itself is a group with a single part of the same name, and renaming has to keep that pair
 * together.
 */
import type { PageResult } from '@/core/records'
import type {
  DetectionData,
  PrjDataGather,
  PrjGatherPart,
  PrjGatherPartTemplate,
} from '@/features/plans/records'
import { hasText } from '../../core/search'
import { paged } from '../../core/subject'
import type { Store } from '../../core/store'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedPlan, seenParts, seenPlan } from './access'
import type { PartsQuery } from './access'
import { projectsOf } from '../projects/rights'
import { filled } from './requirements'

export const gathering: Calls = ({ on, store }) => {
  // The plan is read from the stored group and not from the request, so rights are checked against
  // the plan that really owns it. managedPart does the same for a part.
  const managedGroup = (user: User, id: string) => {
    const group = store.gatherGroups.get(id)
    managedPlan(store, user, group.planId)
    return group
  }
  const managedPart = (user: User, id: string) => {
    const part = store.gatherParts.get(id)
    managedPlan(store, user, part.planId)
    return part
  }
  // Takes the group row itself, so the planId and gathereId of a new part cannot disagree.
  const addParts = ({ planId, gathereId }: PrjDataGather, names: string[]) => {
    for (const partName of names) store.gatherParts.add({ planId, gathereId, partName })
  }
  /** A measurement of the task itself comes with a group of its own, in which reports are made. */
  const addMeasurement = (planId: string, gathereName: string) =>
    addParts(store.gatherGroups.add({ planId, gathereName }), [gathereName])

  on<PageQuery & { planId: string }>(
    'POST api/Project/PrjDataGather',
    ({ body, user }): PageResult<PrjDataGather> => {
      const { planId } = seenPlan(store, user, body.planId)
      // Groups without parts are filtered out before paging, so they take up no place on a page.
      return paged(
        store.gatherGroups.list((group) => group.planId === planId && isInUse(store, group)),
        body,
      )
    },
  )

  on<{ planId: string; gathereName: string; partNameList: string[] }>(
    'POST api/Project/AddPrjGatherDataAndPart',
    ({ body, user }) => {
      const { planId } = managedPlan(store, user, body.planId)
      // The name is checked before the group is added, so a blank one leaves nothing behind in the
      // store.
      const gathereName = filled(body.gathereName, '请输入采集数据类型名称')
      const group = store.gatherGroups.add({ planId, gathereName })
      // With an empty name list the group is stored without parts, and the list call above leaves
      // it out until one is added.
      addParts(group, body.partNameList)
      return group.gathereId
    },
  )

  on<{ gathereId: string; gathereName: string }>('POST api/Project/UpdatePrjDataGather', ({ body, user }) => {
    const { gathereId } = managedGroup(user, body.gathereId)
    store.gatherGroups.change(gathereId, { gathereName: filled(body.gathereName, '请输入采集数据类型名称') })
  })

  on<{ gathereId: string }>('POST api/Project/DeletePrjDataGather', ({ body, user }) => {
    const { gathereId } = managedGroup(user, body.gathereId)
    // The parts go together with their group; otherwise they would stay in the store with a
    // gathereId that leads nowhere.
    for (const { partId } of store.gatherParts.list({ gathereId })) store.gatherParts.remove(partId)
    store.gatherGroups.remove(gathereId)
  })

  on<PageQuery & PartsQuery>(
    'POST api/Project/PrjGatherPartList',
    ({ body, user }): PageResult<PrjGatherPart> => paged(seenParts(store, user, body), body),
  )

  on<{ gathereId: string; partName: string }>('POST api/Project/AddPrjGatherPart', ({ body, user }) => {
    addParts(managedGroup(user, body.gathereId), [filled(body.partName, '请输入采集项名称')])
  })

  on<{ planId: string; gathereName: string }>('POST api/Project/AddPrjDataGather', ({ body, user }) => {
    const { planId } = managedPlan(store, user, body.planId)
    const gathereName = filled(body.gathereName, '请输入数据采集名称')
    addMeasurement(planId, gathereName)
  })

  on<{ partId: string; partName: string }>('POST api/Project/UpdateGatherPartPartName', ({ body, user }) => {
    const { partId, gathereId, partName: oldName } = managedPart(user, body.partId)
    const partName = filled(body.partName, '请输入数据采集名称')
    // Counted before the rename, as is the comparison with the old name below. If group "油温" holds
    // just the part "油温", renaming the part to "轴承温度" renames both. With a second part, or a group
    // called something else, only the part changes.
    const isAlone = store.gatherParts.list({ gathereId }).length === 1
    const ownGroup = isAlone && store.gatherGroups.find({ gathereId, gathereName: oldName })
    if (ownGroup) store.gatherGroups.change(gathereId, { gathereName: partName })
    store.gatherParts.change(partId, { partName })
  })

  on<{ partId: string }>('POST api/Project/DeletePrjGatherPart', ({ body, user }) => {
    // The group stays even when this was its last part; isInUse then keeps it out of the list.
    store.gatherParts.remove(managedPart(user, body.partId).partId)
  })

  /** What the company measures in its usual jobs, and what the user's own projects measure. */
  on<PageQuery & { templateType: 0 | 1 }>(
    'POST api/Project/PrjGatherPartTemplate',
    ({ body, user }): PageResult<PrjGatherPartTemplate> => {
      // Number lets the type arrive as 1 or "1"; other values lead to the user's own templates.
      const templates = Number(body.templateType) === 1 ? companyTemplates() : ownTemplates(user)
      return paged(
        templates.filter(({ gathereName, partNameList = [] }) =>
          hasText([gathereName, ...partNameList], body.searchValue),
        ),
        body,
      )
    },
  )

  function companyTemplates(): PrjGatherPartTemplate[] {
    // Items are stored one by one with the template name repeated on each, so the set finds each
    // template once, in the order of first appearance.
    const names = new Set(store.detectionItems.list().map(({ templateName }) => templateName))
    return [...names].map((templateName) => {
      const items = store.detectionItems.list({ templateName })
      return {
        gathereName: templateName,
        partNameList: items.map(({ name }) => name),
        ids: items.map(({ id }) => id),
      }
    })
  }

  // Walks from projects to plans to groups and flattens the result to one template per group that
  // has parts. Groups of the same name in different plans stay separate, and prjCode and prjName
  // tell where each came from. partNameList and ids come from the same list, so equal positions
  // belong to the same part.
  function ownTemplates(user: User): PrjGatherPartTemplate[] {
    return projectsOf(store, user, 1).flatMap(({ prjInfoId, prjCode, prjName }) =>
      store.plans.list({ prjInfoId }).flatMap(({ planId }) =>
        store.gatherGroups
          .list({ planId })
          .map(({ gathereId, gathereName }) => ({
            gathereName,
            parts: store.gatherParts.list({ gathereId }),
          }))
          .filter(({ parts }) => parts.length)
          .map(({ gathereName, parts }) => ({
            gathereName,
            partNameList: parts.map(({ partName }) => partName),
            ids: parts.map(({ partId }) => partId),
            prjCode,
            prjName,
          })),
      ),
    )
  }

  on<{ planId?: string; gathereId?: string; partNameList: string[] }>(
    'POST api/Project/UsePrjGatherPartTemplate',
    ({ body, user }) => {
      const { gathereId, partNameList } = body
      // With a gathereId the names become parts of that one group and planId is not read.
      if (gathereId) return addParts(managedGroup(user, gathereId), partNameList)
      const { planId } = managedPlan(store, user, body.planId!)
      // Without a group each name gets its own: ["噪声", "转速"] makes two groups of one part each.
      for (const name of partNameList) addMeasurement(planId, name)
    },
  )

  on<{ id: string }>('POST api/Project/GetDetectionDataDetail', ({ body }): DetectionData =>
    store.detectionItems.get(body.id),
  )
}

/** A group whose last measurement was deleted has nothing to show any more. */
export const isInUse = (store: Store, { gathereId }: PrjDataGather) => !!store.gatherParts.find({ gathereId })
