/*
 * Lists, drafts, saves, moves and deletes the dispatch orders of a project. An order is stored as
 * a draft when the form opens, which gives workers something to be added to, and the first save
 * makes it visible and tells them. One update call serves two purposes: with a planStatus it is a
 * step in the work, without one it is the form of a manager. Rights are checked through the order
 * or its project before anything is written.
 */
import type { PageResult } from '@/core/records'
import type { EpoxyPlan, EpoxyPlanDetail } from '@/features/epoxy-orders/records'
import type { EpoxyContactEntry } from '@/features/epoxy-projects/records'
import { timeText } from '../../core/dates'
import { nextCode } from '../../core/nextCode'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { managedEpoxyProject, seenEpoxyProject, siteManagers } from '../projects/rights'
import { managedEpoxyPlan, managesEpoxyPlans, removeEpoxyPlan, seenEpoxyPlan } from './access'
import { finished, takeStep } from './states'
import type { StoredEpoxyPlan } from './tables'

/** The orders of a project, and the form that makes and changes them. */
export const plans: Calls = (platform) => {
  // Kept whole as well, since removeEpoxyPlan needs both the store and tell.
  const { on, store, tell } = platform

  on<PageQuery & { prjId: string }>(
    'POST PROC api/qel_Epoxy_Plan/page',
    ({ body, user }): PageResult<EpoxyPlan> => {
      const { id: prjId } = seenEpoxyProject(store, user, body.prjId)
      // Drafts stay out, as they belong to a form that may never be saved.
      const saved = store.epoxyPlans.list({ prjId, isDraft: false })
      return paged(
        saved
          .filter(({ planCode, worksArea }) => hasText([planCode, worksArea], body.searchValue))
          .toReversed(),
        body,
      )
    },
  )

  on<{ id: string }>('POST PROC api/qel_Epoxy_Plan/initializePlan', ({ body, user }): EpoxyPlanDetail => {
    const project = managedEpoxyProject(store, user, body.id, siteManagers)
    const { id: prjId, prjCode, brandCode, materiaId, worksArea, worksSite: worksAreaSite } = project
    // The codes of all projects, drafts included, so that the next one is not taken yet.
    const codes = store.epoxyPlans.list().map(({ planCode }) => planCode)
    const plan = store.epoxyPlans.add({
      prjId,
      prjCode,
      planCode: nextCode('PG', timeText(), codes),
      brandCode,
      materiaId,
      worksArea,
      worksAreaSite,
      createBy: user.id,
      isDraft: true,
    })
    return toDetail(store, user, plan)
  })

  on<{ id: string }>('GET PROC api/qel_Epoxy_Plan/detail', ({ body, user }) =>
    toDetail(store, user, seenEpoxyPlan(store, user, body.id)),
  )

  on<Partial<StoredEpoxyPlan> & { id: string }>('POST PROC api/qel_Epoxy_Plan/update', ({ body, user }) => {
    // Comes before the check for managers, because it is a worker who takes the steps. The rest of
    // the form is ignored here.
    if (body.planStatus) {
      const plan = seenEpoxyPlan(store, user, body.id)
      takeStep(store, user, plan, String(body.planStatus), body.remark)
      // takeStep works on this same object, so its planStatus is the new one by now.
      if (plan.planStatus === finished) tell('epoxyOrderFinished', plan)
      return
    }
    // isDraft is read before the change below clears it; it decides whether the workers hear of a
    // new order or of a changed one.
    const { id: planId, isDraft } = managedEpoxyPlan(store, user, body.id)
    store.epoxyPlans.change(planId, { ...pickForm(body), isDraft: false })
    for (const person of store.epoxyPlanPersons.list({ planId }))
      tell(isDraft ? 'epoxyOrderGiven' : 'epoxyOrderChanged', person)
  })

  on<{ id: string }>('POST PROC api/qel_Epoxy_Plan/delete', ({ body, user }) => {
    const { id: planId } = managedEpoxyPlan(store, user, body.id)
    // A clockInStatus of 1 or 2 means there are hours that would be lost with the order.
    if (store.epoxyPlanPersons.list({ planId }).some(({ clockInStatus }) => clockInStatus))
      throw new Refusal('派工单已有打卡记录，不能删除')
    removeEpoxyPlan(platform, planId)
  })

  on<PageQuery & { commonId: string }>(
    'POST PROC api/qel_Epoxy_PrjContacts/page',
    ({ body, user }): PageResult<EpoxyContactEntry> =>
      paged(seenEpoxyPlan(store, user, body.commonId).contactsCustomerList, body),
  )
}

/** What the form writes, and nothing that the platform keeps itself. */
function pickForm(sent: Partial<StoredEpoxyPlan>): Partial<StoredEpoxyPlan> {
  const { equipment, equipmentCount, brandCode, materiaId, estimatedAnnual } = sent
  const { planStartTime, planEndTime, worksArea, worksAreaSite, contactsCustomerList } = sent
  // Dates like 2026-03-05 sort as text in the order of the calendar. The same day for start and
  // end is allowed.
  if (planStartTime && planEndTime && planStartTime > planEndTime)
    throw new Refusal('开始时间不能大于结束时间')
  // A count that was not sent is no error, whereas 0 and -5 are refused.
  if ([equipmentCount, estimatedAnnual].some((count) => count !== undefined && Number(count) < 1))
    throw new Refusal('设备数量和预计用量不能小于1')
  return {
    equipment,
    equipmentCount,
    brandCode,
    materiaId,
    estimatedAnnual,
    planStartTime,
    planEndTime,
    worksArea,
    worksAreaSite,
    contactsCustomerList,
  }
}

/**
 * jurType depends on who asks: '1' for a manager of the site, '0' for others. The kind of
 * construction is read from the project, not kept in the order.
 */
const toDetail = (store: Store, user: User, plan: StoredEpoxyPlan): EpoxyPlanDetail => ({
  ...plan,
  constructionType: store.epoxyProjects.get(plan.prjId).constructionType,
  jurType: managesEpoxyPlans(store, user, plan.prjId) ? '1' : '0',
})
