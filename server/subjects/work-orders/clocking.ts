/*
 * Signs executors in and out of their orders and reports the hours that come of it. One Clocking
 * call serves both directions: it checks who asks, the state of the order and whether the call
 * fits clockStatus, then opens a clock pair or has clockOut close it, and writes the event down
 * through record. The order's clockStatus and its open pair have to change together, since
 * checkIsFree looks for the status and clockOut for the pair. The listing calls read the same
 * pairs by order, by project and by person.
 */
import type { PageResult } from '@/core/records'
import type { ClockRecord, ClockScope, ClockStatistic, ClockWorkRecord } from '@/features/work-orders/records'
import { underWay } from '@/features/work-orders/shared/orderMoves'
import { latestBy } from '../../core/dates'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import type { StoreAndTell } from '../messages/tellNews'
import { seenProject } from '../projects/rights'
import { changeStatus, checkIsWorkedOn } from '../projects/status'
import { managesPlan, seenOrder } from './access'
import { sumHours } from './hours'
import { record } from './orders'
import { checkIsFree, clockOut } from './clockOut'
import type { ClockPair } from './tables'

interface Clocked {
  workId: string
  /** 1 in, 2 out. */
  status: 1 | 2
  isScope: ClockScope
  rangeName?: string
}

export const clocking: Calls = ({ on, store, tell }) => {
  on<Clocked>('POST api/WorkOrder/Clocking', ({ body, user }) => {
    const order = store.workOrders.get(body.workId)
    const { id: workOrderId, planId, userId, workStatus, clockStatus } = order
    if (userId !== user.id && !managesPlan(store, user, planId)) throw new Refusal('您不是该工单的执行人员')
    if (!underWay.includes(workStatus)) throw new Refusal('工单当前状态不能打卡')

    // Anything but 1 counts as a sign-out. A sign-in at clockStatus 1 compares true with true, a
    // sign-out at 2 compares false with false, and both are refused.
    const isSignIn = Number(body.status) === 1
    // The app repeats a call whose reply got lost on the way.
    if (isSignIn === (clockStatus === 1)) throw new Refusal(isSignIn ? '您已签入' : '您尚未签入')
    const { prjInfoId } = store.plans.get(planId)
    if (isSignIn) {
      // Asked on sign-in alone, so a person can still sign out after the project is paused. The
      // order's userId is checked for being free, not the caller's, because a manager may clock
      // for the executor.
      checkIsWorkedOn(store.projects.get(prjInfoId), '签入')
      checkIsFree(store, userId)
    }
    // Without a clock range for the project the app's isScope is ignored and 2 is stored.
    const isScope = store.clockRanges.find({ prjInfoId }) ? (Number(body.isScope) as ClockScope) : 2
    const rangeName = body.rangeName ?? ''
    if (isSignIn) {
      // Neither time is passed, so the store has to fill them in. clockOut finds the pair again by
      // an endTime of ''.
      store.clockPairs.add({
        prjInfoId,
        planId,
        workOrderId,
        userId,
        inRangeName: rangeName,
        inIsScope: isScope,
      })
      begin({ store, tell }, user, prjInfoId)
      store.workOrders.change(workOrderId, {
        clockStatus: 1,
        workStatus: workStatus === '2' ? '3' : workStatus,
      })
    } else
      clockOut({ store, tell }, order, `${user.name}操作`, {
        outRangeName: rangeName,
        outIsScope: isScope,
      })
    record(store, user, order, isSignIn ? '签入' : '签出', { kind: 'clocked' })
  })

  on<PageQuery & { workId: string }>(
    'POST api/WorkOrder/ClockingList',
    ({ body, user }): PageResult<ClockRecord> => {
      const { id: workOrderId } = seenOrder(store, user, body.workId)
      // Pairs A (closed) and B (open) unfold to A in, A out, B in, and are listed the other way
      // round: B in, A out, A in.
      return paged(store.clockPairs.list({ workOrderId }).flatMap(toRecords).toReversed(), body)
    },
  )

  on<{ prjInfoId: string }>('POST api/Project/GetPrjClockStatistic', ({ body, user }): ClockStatistic[] => {
    const { prjInfoId } = seenProject(store, user, body.prjInfoId)
    const pairs = store.clockPairs.list({ prjInfoId })
    // One row for each person, however many orders the pairs belong to.
    return [...new Set(pairs.map(({ userId }) => userId))].map((id) => {
      const { name, account } = store.users.get(id)
      const clockTime = sumHours(pairs.filter(({ userId }) => userId === id))
      return { workOrderBy: id, workOrderByName: name, userAccount: account, clockTime }
    })
  })

  on<PageQuery & { prjInfoId: string; workOrderBy: string; planId?: string }>(
    'POST api/Project/GetPrjClockWorkOrderDetail',
    ({ body, user }): PageResult<ClockWorkRecord> => {
      const { prjInfoId } = seenProject(store, user, body.prjInfoId)
      const { workOrderBy: userId, planId } = body
      // An empty planId adds no key, so the search then covers the whole project.
      const pairs = store.clockPairs.list({ prjInfoId, userId, ...(planId && { planId }) })
      return paged(
        pairs
          .toSorted(latestBy('startTime'))
          .map((pair) => ({ ...pair, planName: store.plans.find({ planId: pair.planId })?.planName ?? '' })),
        body,
      )
    },
  )
}

/** The first sign-in begins the work of a project. */
function begin({ store, tell }: StoreAndTell, user: User, prjInfoId: string) {
  const project = store.projects.get(prjInfoId)
  if (project.prjStatus === '0') changeStatus({ store, tell }, user, project, '1')
}

function toRecords(pair: ClockPair): ClockRecord[] {
  const { startTime, inIsScope, inRangeName, endTime, outIsScope, outRangeName, clockTime } = pair
  const signIn = {
    clocingtime: startTime,
    status: 1,
    isScope: inIsScope,
    rangeName: inRangeName,
    clockTime: 0,
  }
  const signOut = { clocingtime: endTime, status: 2, isScope: outIsScope, rangeName: outRangeName, clockTime }
  return (endTime ? [signIn, signOut] : [signIn]) as ClockRecord[]
}
