/*
 * Answers two calls about the orders a worker takes part in: one order in full, or a page of them
 * with counts for the tabs. Both join the worker's part with its plan and project, and both send
 * an orderStatus worked out by assignmentState instead of the stored status. The list is filtered
 * first, then split into tabs, then sorted and paged, so its counts cover all that matches the
 * query. Neither call changes a record.
 */
import type {
  EpoxyWorkOrder,
  EpoxyWorkOrderItem,
  EpoxyWorkOrderOverview,
  EpoxyWorkOrderQuery,
} from '@/features/epoxy-orders/records'
import { isOut } from '@/features/epoxy-orders/work-day/workDayRules'
import { isWithin, timeText } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls } from '../../core/subject'
import { assignmentsOf, seenAssignment } from './access'
import { assignmentState, finished, underWay } from './states'

/** What workers see of their own orders. */
export const workDay: Calls = ({ on, store }) => {
  on<{ id: string }>('POST PROC api/qel_Epoxy_PlanPerson/epoxyPlanInfo', ({ body, user }): EpoxyWorkOrder => {
    // The id sent is that of the worker's part, the same one toItem gives out, and not that of the
    // plan. Plan and project are reached from it.
    const person = seenAssignment(store, user, body.id)
    const plan = store.epoxyPlans.get(person.planId)
    const project = store.epoxyProjects.get(plan.prjId)
    return {
      id: person.id,
      planId: plan.id,
      prjId: project.id,
      prjCode: project.prjCode,
      prjName: project.prjName,
      prjStatus: project.prjStatus,
      constructionType: project.constructionType,
      planCode: plan.planCode,
      planStatus: plan.planStatus,
      remark: plan.remark,
      orderStatus: assignmentState(person, plan),
      isMain: person.isMain,
      clockInStatus: person.clockInStatus,
      equipment: plan.equipment,
      equipmentCount: plan.equipmentCount,
      estimatedAnnual: plan.estimatedAnnual,
      worksArea: plan.worksArea,
      stateTime: plan.planStartTime,
      endTime: plan.planEndTime,
      beginExamineStatus: plan.beginExamineStatus,
      buildStatus: plan.buildStatus,
      hardnessStatus: plan.hardnessStatus,
      reportStatus: plan.reportStatus,
      isIOT: !!store.iotAreas.find({ common_Type: 2, common_Id: plan.id }),
    }
  })

  on<Partial<EpoxyWorkOrderQuery>>(
    'POST PROC api/qel_Epoxy_PlanPerson/epoxyPlanList',
    ({ body, user }): EpoxyWorkOrderOverview => {
      const orders = assignmentsOf(store, user).filter((order) => isAskedFor(order, body))
      const inTab = (tab: number) => orders.filter((order) => tabOf(order) === tab)
      // Without a tab in the query, tab 0 is shown. The newest parts come first.
      const shown = inTab(Number(body.planPersonStatus ?? 0)).toSorted((a, b) =>
        b.person.createTime.localeCompare(a.person.createTime),
      )
      // The counts stay the same whichever tab is asked for; tab 2 is listed but gets no count.
      return {
        buildCount: inTab(0).length,
        underConCount: inTab(1).length,
        achieveCount: inTab(3).length,
        sugarPagedList: paged(
          shown.map((order) => toItem(store, order)),
          body,
        ),
      }
    },
  )
}

type Order = ReturnType<typeof assignmentsOf>[number]

/** The code by which the lists ask for an order; refused and closed ones stand in none. */
function tabOf({ person: { status }, plan: { planStatus } }: Order) {
  if (isOut(status)) return undefined
  // The order of these checks matters. A part with status '0' in an order at '7' belongs to tab 2,
  // not 0; in an order at '5' it stays in 0, while an accepted part there gives 3.
  if (planStatus === finished) return 2
  if (status === '0') return 0
  return underWay.includes(planStatus) ? 3 : 1
}

function isAskedFor({ person, plan, project }: Order, query: Partial<EpoxyWorkOrderQuery>) {
  // An order is found by its stored or its derived state: a part at '1' in an order at '5' derives
  // '3', so asking for either finds it.
  const states = [person.status, assignmentState(person, plan)]
  const { constructionType, deliveryStateTime, deliveryEndTime } = query
  return (
    hasText([project.prjName, plan.planCode, plan.worksArea], query.searchValue) &&
    states.some((state) => isChosen(state, query.planStatus)) &&
    (!constructionType || Number(constructionType) === project.constructionType) &&
    isWithin(yearOf(person.createTime), query.projectStateTime, query.projectEndTime) &&
    isWithin(yearOf(plan.finishTime), deliveryStateTime, deliveryEndTime)
  )
}

const yearOf = (time: string) => time.slice(0, 4)

function toItem(store: Store, { person, plan, project }: Order): EpoxyWorkOrderItem {
  // What is finished was late if it passed its inspection late.
  const day = (plan.finishTime || timeText()).slice(0, 10)
  // Days are compared as text, year first: an end on 2025-03-10 against 2025-03-11 gives 1, the
  // same day gives 0, and so does an order without a planned end.
  return {
    id: person.id,
    orderStatus: assignmentState(person, plan),
    planStatus: plan.planStatus,
    postpone: plan.planEndTime && plan.planEndTime.slice(0, 10) < day ? 1 : 0,
    prjName: project.prjName,
    equipment: plan.equipment,
    createByName: store.users.get(project.createBy).name,
    createName: store.users.get(plan.createBy).name,
    planCode: plan.planCode,
    worksArea: plan.worksArea,
    stateTime: plan.planStartTime,
    endTime: plan.planEndTime,
  }
}
