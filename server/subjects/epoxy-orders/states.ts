import type { EpoxyPlan, EpoxyPlanPerson } from '@/features/epoxy-orders/records'
import { missingFor, stepsOf } from '@/features/epoxy-orders/work-day/workDayRules'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import type { StoredEpoxyPlan } from './tables'

/** Work has begun, and is not finished. */
export const underWay = ['5', '6', '8']
export const finished = '7'

/** The part in an order of somebody who has left the team. */
export const closed = '5'

/** The state of a worker's part in an order, a code of dictionary "HY006". */
export function assignmentState({ status }: EpoxyPlanPerson, { planStatus }: Pick<EpoxyPlan, 'planStatus'>) {
  if (planStatus === finished && status !== '2') return status === '1' ? '4' : '5'
  return status === '1' && underWay.includes(planStatus) ? '3' : status
}

/** Brings an order to its next state, which its main operator alone can do. */
export function takeStep(store: Store, user: User, plan: StoredEpoxyPlan, planStatus: string, reason = '') {
  const people = store.epoxyPlanPersons.list({ planId: plan.id })
  const main = people.find(({ userId, isMain, status }) => userId === user.id && isMain && status === '1')
  if (!main) throw new Refusal('只有主操可以修改派工单状态')
  const project = store.epoxyProjects.get(plan.prjId)
  const order = { ...main, ...plan, prjStatus: project.prjStatus, orderStatus: main.status }
  const step = stepsOf(order).find((next) => next.planStatus === planStatus)
  const fault = step ? missingFor(step, order) : '派工单当前状态不能这样修改'
  if (fault) throw new Refusal(fault)
  if (planStatus === '8' && !reason.trim()) throw new Refusal('请输入暂停原因')
  // Nobody can sign out afterwards, and the hours would be lost.
  if (planStatus === finished && people.some(({ clockInStatus }) => clockInStatus === 1))
    throw new Refusal('还有执行人员没有签出')

  const finishTime = planStatus === finished ? timeText() : ''
  store.epoxyPlans.change(plan.id, { planStatus, remark: reason, finishTime })
  // Who sets out begins the work of the project, if nobody has before.
  if (planStatus === '3' && project.prjStatus === '1')
    store.epoxyProjects.change(project.id, { prjStatus: '2', actBeginTime: timeText() })
}

/** An order is accepted as soon as its main operator has accepted. */
export function acceptWithMain(store: Store, planId: string) {
  const { planStatus } = store.epoxyPlans.get(planId)
  const isAccepted = store.epoxyPlanPersons.find({ planId, isMain: true, status: '1' })
  if (planStatus === '1' && isAccepted) store.epoxyPlans.change(planId, { planStatus: '2' })
}
