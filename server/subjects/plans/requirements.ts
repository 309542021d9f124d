/*
 * Registers the calls for what a plan asks of its workers: written requirements and required
 * photos. Reading goes through seenPlan and writing through managedPlan; where a request names
 * only a requirement, its stored row supplies the plan. Rows are turned into answers by toRequire,
 * which puts a user's name in place of the stored ids. The checks for names and counts sit in
 * filled and checkedPhotos at the end, and filled also serves other plan calls.
 */
import type { PageResult } from '@/core/records'
import type { ImgRequire, PlanRequire, PlanRequireInfo } from '@/features/plans/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { photosOf } from '../projects/photos'
import { managedPlan, seenPlan } from './access'
import type { StoredPlanRequire } from './tables'

type ListQuery = PageQuery & { planId: string }

export const requirements: Calls = ({ on, store }) => {
  on<ListQuery>('POST api/ConstructionPlan/PlanRequireList', ({ body, user }): PageResult<PlanRequire> => {
    const { planId } = seenPlan(store, user, body.planId)
    const found = store.planRequires
      .list({ planId })
      .filter(({ requireContent }) => hasText([requireContent], body.searchValue))
    // Paging comes before toRequire, so user names are looked up only for the rows that are sent.
    const page = paged(found, body)
    return { ...page, items: page.items.map((require) => toRequire(store, require)) }
  })

  on<{ requireId: string }>(
    'POST api/ConstructionPlan/PlanRequireInfo',
    ({ body, user }): PlanRequireInfo => {
      const require = store.planRequires.get(body.requireId)
      const { prjInfoId } = seenPlan(store, user, require.planId)
      // The flag splits the photos of one requirement into those before and those after the work.
      const photos = (isAfter: boolean) => photosOf(store, 'planRequires', require.requireId, isAfter)
      // The spread has to come first, since the userName below replaces the one that toRequire has
      // set.
      return {
        ...toRequire(store, require),
        // Its own page names who asked for it, whoever has done it.
        userName: store.users.get(require.createBy).name,
        prjName: store.projects.get(prjInfoId).prjName,
        beforeRepair: photos(false),
        afterRepair: photos(true),
      }
    },
  )

  on<StoredPlanRequire>('POST api/ConstructionPlan/PlanRequireAdd', ({ body, user }) => {
    const { planId } = managedPlan(store, user, body.planId)
    const { requireContent, isEmphasis } = body
    // The fields are picked one by one, so other values in the body, such as a status or a
    // createBy, do not reach the store.
    store.planRequires.add({
      planId,
      requireContent: filled(requireContent, '请输入工作要求'),
      isEmphasis,
      createBy: user.id,
    })
  })

  on<StoredPlanRequire>('POST api/ConstructionPlan/UpdatePlanRequire', ({ body, user }) => {
    const { requireId, planId } = store.planRequires.get(body.requireId)
    managedPlan(store, user, planId)
    const { requireContent, isEmphasis } = body
    store.planRequires.change(requireId, {
      requireContent: filled(requireContent, '请输入工作要求'),
      isEmphasis,
    })
  })

  on<{ requireId: string }>('POST api/ConstructionPlan/PlanRequireDelete', ({ body, user }) => {
    const { requireId, planId } = store.planRequires.get(body.requireId)
    managedPlan(store, user, planId)
    store.planRequires.remove(requireId)
  })

  on<{ planId: string; ids?: string[]; prjId?: string }>(
    'POST api/ConstructionPlan/CopyPrjRequire',
    ({ body, user }) => {
      const { planId, prjInfoId } = managedPlan(store, user, body.planId)
      // A prjId takes all requirements of the plan's project; its value is not compared, as the
      // project comes from the plan. Otherwise only the listed ids are taken, and with neither
      // field nothing is copied. Ids from another project match nothing.
      const chosen = store.projectRequirements
        .list({ prjInfoId })
        .filter(({ id }) => body.prjId || body.ids?.includes(id))
      // The copies stand on their own: later changes to the project's requirement do not reach
      // them, and their creator is the user who copied them.
      for (const { reqContent, isEmphasis } of chosen)
        store.planRequires.add({ planId, requireContent: reqContent, isEmphasis, createBy: user.id })
    },
  )

  on<ListQuery>('POST api/ConstructionPlan/ImgRequireList', ({ body, user }): PageResult<ImgRequire> => {
    const { planId } = seenPlan(store, user, body.planId)
    return paged(store.imgRequires.list({ planId }), body)
  })

  on<ImgRequire>('POST api/ConstructionPlan/ImgRequireAdd', ({ body, user }) => {
    const { planId } = managedPlan(store, user, body.planId)
    // checkedPhotos passes on only title and count, and planId is the checked one. A count that is
    // missing, 0 or -3 becomes 1, while "4" becomes 4.
    store.imgRequires.add({ ...checkedPhotos(body), planId })
  })

  on<ImgRequire & { requireId: string }>('POST api/ConstructionPlan/ImgRequireUpdate', ({ body, user }) => {
    // In this call requireId carries the id of a photo requirement, an imgReqId, and not that of a
    // written one.
    const { imgReqId, planId } = store.imgRequires.get(body.requireId)
    managedPlan(store, user, planId)
    store.imgRequires.change(imgReqId, checkedPhotos(body))
  })

  on<{ imgReqId: string }>('POST api/ConstructionPlan/ImgRequireDelete', ({ body, user }) => {
    const { imgReqId, planId } = store.imgRequires.get(body.imgReqId)
    managedPlan(store, user, planId)
    store.imgRequires.remove(imgReqId)
  })
}

/**
 * Takes createBy and updateBy out of the row and gives one name instead: that of the last user to
 * update it, or of its creator while updateBy is empty.
 */
function toRequire(store: Store, { createBy, updateBy, ...require }: StoredPlanRequire): PlanRequire {
  return { ...require, userName: store.users.get(updateBy || createBy).name }
}

/** A photo requirement without a title would become the group of casual photos. */
const checkedPhotos = ({ imgRequireTitle, requireCount }: ImgRequire) => ({
  imgRequireTitle: filled(imgRequireTitle, '请输入照片要求'),
  requireCount: Math.max(1, Number(requireCount) || 1),
})

/**
 * Refuses text that is missing, empty or only spaces, and otherwise returns it unchanged: " 噪声 "
 * keeps its spaces. It throws, so callers run it before or within the write that needs the text.
 */
export function filled(text: string | undefined, message: string) {
  if (!text?.trim()) throw new Refusal(message)
  return text
}
