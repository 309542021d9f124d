import type { PrjWorkOrder } from './records'

/** "【07】吊装": the last two characters of the plan's code, and its name. */
export const orderTitle = ({ planCode = '', planName = '' }: Partial<PrjWorkOrder>) =>
  `【${planCode.slice(-2)}】${planName}`

const clockTexts = { 0: '', 1: '-签入', 2: '-签出' }
const clockColors = { 0: undefined, 1: '#6EA8FF', 2: '#FDA57E' }
const stateColors: Record<string, string> = { 0: '#D90000', 1: '#F9BA14', 2: '#999999', 6: '#D90000' }

/** The state of an order, with the worker's clock while work is under way. `text` is the state's text. */
export function orderState({ workOrderStates, clockInStatus }: PrjWorkOrder, text: string) {
  if (String(workOrderStates) !== '3') return { text, color: stateColors[workOrderStates] ?? '#08A283' }
  return { text: text + (clockTexts[clockInStatus] ?? ''), color: clockColors[clockInStatus] ?? '#08A283' }
}

/** Why an order can't be opened. */
export function refusalOf(projectType: number, { workOrderStates }: PrjWorkOrder) {
  if (String(workOrderStates) === '2') return '您已拒单，无权限查看该工单信息'
  if (String(workOrderStates) === '6' && projectType === 1)
    return '当前工单已停卡，请联系施工管理开卡后进行打卡'
}
