/*
 * Registers the calls that list, give out and withdraw the work orders of a plan. The list goes
 * through seenPlan, while the two changes go through managedPlan before they write anything. An
 * order holds only ids and states, so toPlanUser joins it with its user and company to make the
 * row that is sent back. Both changes announce the order through tell and leave a line in the
 * project log.
 */
import type { PageResult } from '@/core/records'
import type { PlanUser } from '@/features/plans/records'
import { isPossible } from '@/features/work-orders/shared/orderMoves'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { log } from '../projects/log'
import type { WorkOrder } from '../work-orders/tables'
import { managedPlan, seenPlan } from './access'

export const executors: Calls = ({ on, store, tell }) => {
  on<PageQuery & { planId: string }>(
    'POST api/WorkOrder/PlanUserList',
    ({ body, user }): PageResult<PlanUser> => {
      const { planId } = seenPlan(store, user, body.planId)
      const people = store.workOrders.list({ planId }).map((order) => toPlanUser(store, order))
      // The search runs on the joined rows, because name and account belong to the user and not to
      // the order.
      return paged(
        people.filter(({ userName, account }) => hasText([userName, account], body.searchValue)),
        body,
      )
    },
  )

  on<{ planId: string; workUserList: { userId: string }[] }>(
    'POST api/ConstructionPlan/WorkOderUpdate',
    ({ body, user }) => {
      const { planId, planCode, planName, prjInfoId } = managedPlan(store, user, body.planId)
      // The set drops repeated ids, so a user sent twice is handled once; String makes 7 and "7"
      // the same id.
      const ids = new Set(body.workUserList.map(({ userId }) => String(userId)))
      const orderOf = (userId: string) => store.workOrders.find({ planId, userId })
      // An order that was closed is given out again.
      const added = [...ids].filter((userId) => [undefined, '5'].includes(orderOf(userId)?.workStatus))
      const people = added.map((userId) => store.users.get(userId))
      // The whole list is checked before the first order is written, so one outsider refuses the
      // request and nobody is given an order.
      if (people.some(({ id: userId }) => !store.teamMembers.find({ prjInfoId, userId })))
        throw new Refusal('只能选择项目成员')
      for (const { id: userId } of people) {
        // Leading non-digits of the plan code are dropped and the user id is padded to two digits:
        // plan code "JH012" and user "7" give "GD01207".
        const workOrderCode = `GD${planCode.replace(/^\D+/, '')}${userId.padStart(2, '0')}`
        // A closed order is reused and keeps its id and code; only a user without one gets a new
        // row.
        const order = orderOf(userId) ?? store.workOrders.add({ workOrderCode, planId, userId })
        Object.assign(order, { workStatus: '1', returnReason: '', createBy: user.id })
        tell('orderGiven', order)
      }
      const names = people.map(({ name }) => name).join('、')
      // When everybody on the list already has an open order, names is empty and nothing is
      // logged.
      if (names) log(store, user, prjInfoId, 'added', `把计划任务“${planName}”派给${names}`)
    },
  )

  on<{ workOrdeId: string }>('POST api/ConstructionPlan/DeleteWorkOrder', ({ body, user }) => {
    const order = store.workOrders.get(body.workOrdeId)
    const { id, planId, userId, workStatus } = order
    const { prjInfoId, planName } = managedPlan(store, user, planId)
    if (!isPossible('删除工单', workStatus)) throw new Refusal('工单已开始执行，不能删除')
    // The order is announced while it is still in the store; after the removal a listener could no
    // longer look it up there.
    tell('orderWithdrawn', order)
    store.workOrders.remove(id)
    log(store, user, prjInfoId, 'deleted', `删除${store.users.get(userId).name}的工单“${planName}”`)
  })
}

/**
 * A user whose company is not found still gives a row, with corpName undefined.
 */
export function toPlanUser(store: Store, order: WorkOrder): PlanUser {
  const { id, planId, userId, workStatus, returnReason, clockStatus } = order
  const { name, account, phone, head, corpId } = store.users.get(userId)
  return {
    workOrdeId: id,
    planId,
    userId,
    userName: name,
    account,
    phone,
    headPortrait: head,
    corpName: store.companies.find({ corpId })?.corpName,
    status: workStatus,
    returnReason,
    clockStatus,
  }
}
