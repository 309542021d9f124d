import type { EpoxyWorkOrder } from '../records'

/** What brings an order to its next state. */
export interface OrderStep {
  text: string
  /** A code of dictionary "HY002". */
  planStatus: string
  /** Leads away from the end. */
  isSecondary?: boolean
}

const goOn: OrderStep = { text: '继续施工', planStatus: '5', isSecondary: true }

/** By the state of the order. */
const steps: Record<string, OrderStep[]> = {
  2: [{ text: '出发', planStatus: '3' }],
  3: [{ text: '抵达施工地', planStatus: '4' }],
  4: [{ text: '开始施工', planStatus: '5' }],
  5: [
    { text: '暂停', planStatus: '8', isSecondary: true },
    { text: '施工完成', planStatus: '6' },
  ],
  6: [goOn, { text: '报验完成', planStatus: '7' }],
  8: [goOn],
}

type State = Pick<EpoxyWorkOrder, 'planStatus' | 'orderStatus'>

/** The worker still has to accept or refuse the order. */
export const waitsForAnswer = ({ orderStatus, planStatus }: State) =>
  String(orderStatus) === '0' && String(planStatus) !== '7'

/** The worker has refused the order, or it was closed for them. */
export const isOut = (orderStatus: string) => ['2', '5'].includes(String(orderStatus))

/** The steps that the worker can take: the main operator alone moves the order. */
export const stepsOf = ({ planStatus, orderStatus, isMain }: State & Pick<EpoxyWorkOrder, 'isMain'>) =>
  (isMain && !['0', '2', '4', '5'].includes(String(orderStatus)) && steps[planStatus]) || []

type Progress = Pick<
  EpoxyWorkOrder,
  'prjStatus' | 'planStatus' | 'beginExamineStatus' | 'buildStatus' | 'hardnessStatus' | 'clockInStatus'
>

/** What has to be done before a step. */
export function missingFor({ text, planStatus }: OrderStep, order: Progress) {
  // What has begun can still be ended in a finished project.
  const stopped = Number(order.planStatus) < 5 ? ['3', '4', '5'] : ['4', '5']
  if (stopped.includes(String(order.prjStatus))) return `项目需要在【施工中】才能${text}`
  if (planStatus === '3' && Number(order.beginExamineStatus) !== 3) return '出发检查未完成'
  if (planStatus === '6' && Number(order.buildStatus) !== 1) return '工艺信息未完成'
  if (planStatus === '6' && Number(order.hardnessStatus) !== 1) return '硬度信息未完成'
  if (planStatus === '7' && Number(order.clockInStatus) !== 2) return '需要签出才能报验完成'
}

/** What the worker is asked before a step. */
export const questionFor = (
  { text, planStatus }: OrderStep,
  { reportStatus }: Pick<EpoxyWorkOrder, 'reportStatus'>,
) => (planStatus === '7' && !Number(reportStatus) ? '还没有生成环氧施工报告，' : '') + `是否${text}？`

/** Why the worker may not clock in or out. */
export const clockRefusals = ({
  prjStatus,
  planStatus,
  orderStatus,
}: Pick<EpoxyWorkOrder, 'prjStatus' | 'planStatus' | 'orderStatus'>) => [
  ...(String(prjStatus) === '2' ? [] : ['项目需要在【施工中】才能打卡']),
  ...(String(planStatus) === '7' ? ['派工单在【报验完成】不能打卡'] : []),
  ...(isOut(orderStatus) ? ['派工单【已拒单】或【已关闭】不能打卡'] : []),
]

/** The data of the work are entered once it has begun. */
export const takesData = ({ planStatus }: Pick<EpoxyWorkOrder, 'planStatus'>) =>
  ['5', '6', '7'].includes(String(planStatus))

/** Not accepted yet, passed its inspection or paused: the workers of the order record nothing. */
export const isResting = (planStatus: string) => ['1', '7', '8'].includes(String(planStatus))
