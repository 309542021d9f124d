import type { StateKind } from '@/components/stateKinds'
import type { PrjWorkOrder } from './records'

/** "【07】吊装": the last two characters of the plan's code, and its name. */
export const orderTitle = ({ planCode = '', planName = '' }: Partial<PrjWorkOrder>) =>
  `【${planCode.slice(-2)}】${planName}`

const clockTexts = { 0: '', 1: '-签入', 2: '-签出' }
const stateKinds: Record<string, StateKind> = {
  0: 'waiting',
  1: 'waiting',
  2: 'refused',
  3: 'running',
  6: 'refused',
}

/** The state of an order, with the worker's clock while work is under way. `text` is the state's text, empty until it is loaded. */
export const orderState = ({ workOrderStates, clockInStatus }: PrjWorkOrder, text: string) => ({
  text: text && String(workOrderStates) === '3' ? text + (clockTexts[clockInStatus] ?? '') : text,
  kind: stateKinds[workOrderStates] ?? 'done',
})

/** Why an order can't be opened. */
export function refusalOf(projectType: number, { workOrderStates }: PrjWorkOrder) {
  if (String(workOrderStates) === '2') return '您已拒单，无权限查看该工单信息'
  if (String(workOrderStates) === '6' && projectType === 1)
    return '当前工单已停卡，请联系施工管理开卡后进行打卡'
}
