/*
 * Answers the call for a user's work orders, listed by project, with the counts for the tabs.
 * Orders of ordinary and epoxy projects are first brought into one shape, so that filtering,
 * counting and sorting work alike on both. The filters come before the counts and the chosen tab
 * after them, which keeps the counts the same on every tab. What the tab shows is then sorted,
 * grouped by project and cut into pages.
 */
import type {
  PrjWorkOrder,
  WorkOrderOverview,
  WorkOrderProject,
  WorkOrderQuery,
} from '@/features/work-orders/records'
import { codeTables } from '../system/codeTables'
import { isWithin } from '../../core/dates'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { assignmentsOf } from '../epoxy-orders/access'
import { assignmentState } from '../epoxy-orders/states'
import type { WorkOrder } from './tables'
import { paged } from '../../core/subject'
import type { Calls } from '../../core/subject'

/** An order of the user's, whichever kind of project it belongs to. */
interface UserOrder {
  /**
   * Its state is already one of the codes that the tabs go by.
   */
  order: PrjWorkOrder
  /** When it was given out. */
  time: string
  project: Omit<WorkOrderProject, 'workOrderList'>
  projectTime: string
}

/** The states of an ordinary order as codes of dictionary "HY006", which numbers them in another way. */
const workOrderStates: Record<WorkOrder['workStatus'], string> = {
  0: '2',
  1: '0',
  2: '1',
  3: '3',
  4: '4',
  5: '5',
  6: '6',
}

/** The states behind each tab. Refused and closed orders stand among all orders alone. */
const tabs: Record<number, string[]> = { 1: ['0'], 2: ['1', '3', '6'], 3: ['4'] }

export const workTab: Calls = ({ on, store }) => {
  on<Partial<WorkOrderQuery>>(
    'POST api/WorkOrder/GetPrjWorkOrderList',
    ({ body, user }): WorkOrderOverview => {
      const orders = [...ordinaryOrders(store, user), ...epoxyOrders(store, user)].filter((order) =>
        isAskedFor(order, body),
      )
      // A type without an entry in tabs gives no orders rather than an error.
      const inTab = (type: number) =>
        orders.filter(({ order }) => tabs[type]?.includes(order.workOrderStates))
      // Anything but 1, a missing value too, puts the newest projects first.
      const direction = Number(body.prjSort) === 1 ? 1 : -1
      // Sorting must come before byProject, which keeps the order in which it meets the projects.
      // The sort is stable, so the orders within a project stay as they were listed. Without a
      // tab, or with 0, all states are shown.
      const shown = (body.workType ? inTab(body.workType) : orders).toSorted(
        (a, b) => direction * a.projectTime.localeCompare(b.projectTime),
      )
      return {
        wholeCount: orders.length,
        pendingCount: inTab(1).length,
        incompleteCount: inTab(2).length,
        completeCount: inTab(3).length,
        workOrderList: paged(byProject(shown), body),
      }
    },
  )
}

const ordinaryOrders = (store: Store, { id: userId }: User) =>
  store.workOrders.list({ userId }).map(({ id, planId, workStatus, clockStatus, createTime }): UserOrder => {
    const { prjInfoId, planCode, planName } = store.plans.get(planId)
    // The rest is kept as an object because its createTime would clash with that of the order.
    const { prjType, prjCode, prjName, buyerBillno, serviceBuyer, ...project } = store.projects.get(prjInfoId)
    return {
      order: {
        workOrderId: id,
        planCode,
        planName,
        workOrderStates: workOrderStates[workStatus],
        clockInStatus: clockStatus,
      },
      time: createTime,
      project: { type: 1, prjInfoId, prjInfoType: prjType, prjCode, prjName, buyerBillno, serviceBuyer },
      projectTime: project.createTime,
    }
  })

const epoxyOrders = (store: Store, user: User) =>
  assignmentsOf(store, user).map(({ person, plan, project }): UserOrder => {
    const { planCode, equipment, equipmentCount } = plan
    const { id: prjInfoId, prjCode, prjName, contractCode, entrustCompany } = project
    // An equipment code that the table lacks is shown by the general word, so a count of 3 reads
    // "设备 x 3 台".
    const equipmentName = codeTables.HY018?.find(({ code }) => code === equipment)?.value ?? '设备'
    // The contract code and the entrusting company take the places of buyerBillno and
    // serviceBuyer, so the search covers them as well. The fixed type '10' is what the filter by
    // project type finds.
    return {
      order: {
        workOrderId: person.id,
        planCode,
        planName: `${equipmentName} x ${equipmentCount} 台`,
        workOrderStates: assignmentState(person, plan),
        clockInStatus: person.clockInStatus,
      },
      time: person.createTime,
      project: {
        type: 2,
        prjInfoId,
        prjInfoType: '10',
        prjCode,
        prjName,
        buyerBillno: contractCode,
        serviceBuyer: entrustCompany,
      },
      projectTime: project.createTime,
    }
  })

function isAskedFor({ order, time, project }: UserOrder, query: Partial<WorkOrderQuery>) {
  const { prjCode, prjName, buyerBillno, serviceBuyer } = project
  const texts = [prjCode, prjName, buyerBillno, serviceBuyer, order.planCode, order.planName]
  // All three conditions must hold. A word found in the project's own fields keeps every order of
  // that project, while one found in a plan's code or name keeps the orders of that plan.
  return (
    hasText(texts, query.searchValue) &&
    isChosen(project.prjInfoType, query.prjType) &&
    isWithin(time, query.workStartTime, query.workEndTime)
  )
}

function byProject(orders: UserOrder[]) {
  const projects = new Map<string, Required<WorkOrderProject>>()
  for (const { order, project } of orders) {
    // The first order of a project opens its entry with a copy of the project's fields; later ones
    // join its list.
    const listed = projects.get(project.prjInfoId) ?? { ...project, workOrderList: [] }
    listed.workOrderList.push(order)
    projects.set(project.prjInfoId, listed)
  }
  // A Map gives its values in the order they were first put in, so the sorting by project time
  // survives.
  return [...projects.values()]
}
