/*
 * Fills a store with work orders and the traces of the work done on them. For each seeded project
 * it looks up the stored project and its plans, takes the orders listed here under the project's
 * name and, where the project's status counts as finished, makes up orders for the remaining
 * tasks. Each order brings its executor into the project's team, and an order whose clock state is
 * not 0 also gets clock pairs, photos and a work record. Projects, plans and what hangs on the
 * plans must be in the store before, as they are looked up or changed here, not made.
 */
import type { ClockStatus, WorkStatus } from '@/features/work-orders/records'
import { daysFromNow, timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import type { People } from '../account/people'
import type { Plan } from '../plans/tables'
import { projects, projectsOfSecondCompany } from '../projects/seed'
import type { Person } from '../projects/seed'
import { takePhoto } from '../projects/samples'
import { joinTeam } from '../team/members'
import { hoursBetween } from './hours'
import type { WorkOrder } from './tables'

/**
 * The task's number in the plan, who has it, the states of the order and of its clock, and the day it was given out.
 * Up to three days of work begin with it: nobody works elsewhere on those, on an epoxy order neither.
 */
type Order = [task: number, person: Person, workStatus: WorkStatus, clockStatus: ClockStatus, day: number]

/**
 * The keys must match the project names letter for letter, as an entry under another name is
 * passed over without an error. A task may stand here more than once, for different people. A
 * negative day lies in the past: -198 is 198 days ago.
 */
const orders: Record<string, Order[]> = {
  丰穗粮油输送风机更换: [[5, 'secondWorker', '4', 2, -198]],
  青澜湾2号舾装码头钢桩防腐: [
    [2, 'worker', '4', 2, -147],
    [3, 'worker', '4', 2, -140],
    [5, 'secondWorker', '4', 2, -130],
  ],
  镇海化工区2号反应釜内壁防护: [
    [2, 'worker', '5', 0, -88],
    [3, 'secondWorker', '5', 0, -88],
  ],
  北塘污水厂曝气系统改造: [[5, 'secondWorker', '4', 2, -41]],
  崇明船坞1号坞门防锈涂装: [
    [2, 'worker', '4', 2, -60],
    [6, 'manager', '4', 2, -16],
  ],
  江岸热电1号机凝结水泵返修: [
    [2, 'worker', '0', 0, -6],
    [5, 'secondWorker', '3', 2, -18],
    [6, 'worker', '3', 2, -16],
  ],
  临港燃机冷却水管道更换: [
    [5, 'worker', '4', 2, -29],
    [6, 'secondWorker', '4', 2, -9],
  ],
  云岭电站2号机组导叶缺陷修复: [
    [2, 'worker', '6', 2, -34],
    [3, 'secondWorker', '6', 0, -19],
  ],
  普陀东礁船厂3号坞排水泵大修: [
    [1, 'secondWorker', '4', 2, -24],
    [2, 'worker', '4', 2, -20],
    [2, 'secondWorker', '5', 0, -20],
    [4, 'worker', '4', 2, -12],
    [5, 'worker', '3', 1, -11],
    [5, 'secondWorker', '6', 2, -4],
    [6, 'worker', '2', 0, -2],
    [7, 'worker', '1', 0, 0],
    [7, 'secondWorker', '1', 0, 0],
    [8, 'constructionManager', '1', 0, 0],
    [8, 'secondWorker', '0', 0, -1],
  ],
  临港燃机空冷风机振动治理: [[2, 'secondWorker', '2', 0, -3]],
  锐驰机械电泳线槽体修补: [[3, 'secondWorker', '3', 2, -7]],
  定海拖轮艉轴密封更换: [
    [1, 'dockWorker', '3', 2, -4],
    [2, 'dockWorker', '1', 0, -1],
  ],
}

export function seed(store: Store, people: People) {
  for (const { prjName, prjStatus, days } of [...projects, ...projectsOfSecondCompany]) {
    const { prjInfoId, createBy, serviceId } = store.projects.find({ prjName })!
    // Who gets the made-up orders depends on the company that serves the project, so that the
    // executor comes from the right side.
    const foreman = serviceId === people.company.corpId ? 'constructionManager' : 'dockWorker'
    const plans = store.plans.list({ prjInfoId })
    const known = orders[prjName] ?? []
    const isFinished = ['2', '3', '4', '5', '9'].includes(prjStatus)
    // Listed orders are used in any state of the project; the gaps are filled in finished ones
    // alone. With five plans and tasks 2 and 3 listed, tasks 1, 4 and 5 are made up and begin 0,
    // 12 and 16 days after days[1], as skipped tasks keep their place. Steps of four days leave
    // room for up to three days of work.
    for (const [task, person, workStatus, clockStatus, day] of isFinished
      ? [...known, ...otherTasks(plans.length, foreman, known, days[1]!)]
      : known) {
      // Tasks count from 1, the list from 0. A task number beyond the project's plans gives
      // undefined here and fails at planCode below.
      const plan = plans[task - 1]!
      const user = people[person]
      joinTeam(store, prjInfoId, user.id, '3', { calcType: 4, hourPrice: 60, shareStatus: 2 })
      // Plan code P2024030107 and user 3 give GD202403010703. The user's id at the end tells apart
      // the orders of one task given to two people. Only states 0 and 5 find a reason in the small
      // table; the others get undefined.
      const order = store.workOrders.add({
        workOrderCode: `GD${plan.planCode.slice(1)}${user.id.padStart(2, '0')}`,
        planId: plan.planId,
        userId: user.id,
        createBy,
        workStatus,
        clockStatus,
        returnReason: { 0: '时间冲突', 5: '施工安排调整' }[workStatus as '0' | '5'],
        createTime: daysFromNow(day),
      })
      // Clock state 0 means that no work has been clocked, so such an order leaves no traces.
      if (clockStatus) seedWork(store, user, plan, order, day)
    }
  }
}

/** In a finished project nothing is left to do: one person has done what the others have not. */
const otherTasks = (count: number, foreman: Person, known: Order[], begin: number) =>
  Array.from({ length: count }, (_, index): Order => [index + 1, foreman, '4', 2, begin + 4 * index]).filter(
    ([task]) => !known.some(([other]) => other === task),
  )

/** What the executor has clocked, written and photographed. */
function seedWork(store: Store, user: User, plan: Plan, order: WorkOrder, day: number) {
  const { prjInfoId, planId } = plan
  const clocked = { prjInfoId, planId, workOrderId: order.id, userId: user.id }
  const { rangeName } = store.clockRanges.find({ prjInfoId }) ?? {}
  // The order's id decides how many days were worked: a remainder of 0 leaves three ends, 1 leaves
  // two and 2 leaves one, so there is at least one day. Order 4 ends at 16:32:40 on its first day
  // and at 18:10:03 on its second.
  const ends = ['17:05:12', '16:32:40', '18:10:03'].slice(Number(order.id) % 3)
  for (const [index, end] of ends.entries()) {
    const [startTime, endTime] = [
      daysFromNow(day + index, `08:0${index + 2}:25`),
      daysFromNow(day + index, end),
    ]
    // The second day, where there is one, is signed out without a place name and with outIsScope
    // 1, which puts both kinds of sign-out into the data.
    store.clockPairs.add({
      ...clocked,
      startTime,
      inRangeName: rangeName,
      endTime,
      outRangeName: index === 1 ? '' : rangeName,
      outIsScope: index === 1 ? 1 : 0,
      clockTime: hoursBetween(startTime, endTime),
    })
  }
  // Somebody still at work gets one more pair without an end, on top of the finished days. It
  // begins an hour before the start of the platform, thus on the day before if that is at 00:30.
  if (order.clockStatus === 1) {
    const anHourAgo = timeText(new Date(Date.now() - 3600_000))
    store.clockPairs.add({ ...clocked, startTime: anHourAgo, inRangeName: rangeName })
  }

  const isDone = order.workStatus === '4'
  const photo = { prjInfoId, planId, workOrderId: order.id, createTime: daysFromNow(day + 1, '10:24:00') }
  const requirements = store.planRequires.list({ planId })
  // An unfinished order has dealt with the first requirement at most. Requirements belong to the
  // plan, so when two people have worked on one task, the later order's change replaces the
  // earlier one's on the same requirement.
  for (const { requireId } of isDone ? requirements : requirements.slice(0, 1)) {
    const updateTime = daysFromNow(day + 1, '15:40:00')
    const workRecords = '已按要求完成，现场复核无误。'
    store.planRequires.change(requireId, { status: 0, updateBy: user.id, updateTime, workRecords })
    for (const isAfter of [false, true])
      takePhoto(store, user, { ...photo, shows: 'planRequires', shownId: requireId, isAfter }, plan.planName)
  }
  // A finished order has as many photos as each request asks for; an unfinished one has a single
  // photo for each, whatever the count.
  for (const { imgReqId, imgRequireTitle, requireCount } of store.imgRequires.list({ planId }))
    for (let count = isDone ? requireCount : 1; count > 0; count--)
      takePhoto(
        store,
        user,
        { ...photo, shows: 'imgRequires', shownId: imgReqId },
        `${plan.planName}  ${imgRequireTitle}`,
      )

  for (const { partId } of isDone ? store.gatherParts.list({ planId }) : [])
    store.gatherParts.change(partId, { deteCtionContent: '超差', retestContent: '合格' })
  const parts = store.serviceBoms.list({ planId })
  for (const { id } of isDone ? parts : parts.slice(0, 2))
    store.serviceBoms.change(id, { maintDesc: '更换', maintType: '3' })

  store.workRecords.add({
    planId,
    recordContent: isDone ? '完成工单' : '签入',
    createTime: daysFromNow(day + 2, '17:20:00'),
    userName: user.name,
  })
}
