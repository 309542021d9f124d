import type { EpoxyPlan, EpoxyPlanPerson } from '@/features/epoxy-orders/records'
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

interface Step {
  plan: StoredEpoxyPlan
  people: EpoxyPlanPerson[]
  reason: string
}

const needsNothing = () => ''

/** What is still missing for the step from one state of an order to another one, both codes of dictionary "HY002". */
const steps: Record<string, (step: Step) => string> = {
  '2→3': ({ plan }) => (plan.beginExamineStatus === 3 ? '' : '出发检查未完成'),
  '3→4': needsNothing,
  '4→5': needsNothing,
  '5→6'({ plan }) {
    if (!plan.buildStatus) return '工艺信息未完成'
    return plan.hardnessStatus ? '' : '硬度信息未完成'
  },
  '5→8': ({ reason }) => (reason.trim() ? '' : '请输入暂停原因'),
  '6→5': needsNothing,
  '6→7'({ people }) {
    if (people.find(({ isMain }) => isMain)?.clockInStatus !== 2) return '需要签出才能报验完成'
    // Nobody can sign out afterwards, and the hours would be lost.
    return people.some(({ clockInStatus }) => clockInStatus === 1) ? '还有执行人员没有签出' : ''
  },
  '8→5': needsNothing,
}

/** Brings an order to its next state, which its main operator alone can do. */
export function takeStep(store: Store, user: User, plan: StoredEpoxyPlan, planStatus: string, reason = '') {
  const people = store.epoxyPlanPersons.list({ planId: plan.id })
  if (!people.some(({ userId, isMain, status }) => userId === user.id && isMain && status === '1'))
    throw new Refusal('只有主操可以修改派工单状态')
  const step = steps[`${plan.planStatus}→${planStatus}`]
  const fault = step ? step({ plan, people, reason }) : '派工单当前状态不能这样修改'
  if (fault) throw new Refusal(fault)
  const finishTime = planStatus === finished ? timeText() : ''
  store.epoxyPlans.change(plan.id, { planStatus, remark: reason, finishTime })
  // Who sets out begins the work of the project, if nobody has before.
  const project = store.epoxyProjects.get(plan.prjId)
  if (planStatus === '3' && project.prjStatus === '1')
    store.epoxyProjects.change(project.id, { prjStatus: '2', actBeginTime: timeText() })
}

/** An order is accepted as soon as its main operator has accepted. */
export function acceptWithMain(store: Store, planId: string) {
  const { planStatus } = store.epoxyPlans.get(planId)
  const isAccepted = store.epoxyPlanPersons.find({ planId, isMain: true, status: '1' })
  if (planStatus === '1' && isAccepted) store.epoxyPlans.change(planId, { planStatus: '2' })
}
