import type { StateKind } from '@/components/stateKinds'
import type { PlanUser } from '../records'

export type ExecutorAction = 'delete' | 'continue' | 'complete' | 'signOut'

export const questions: Record<ExecutorAction, string> = {
  delete: '是否删除当前工单？',
  continue: '是否继续执行当前工单？',
  signOut: '是否签出当前工单？',
  complete: '是否完成当前工单？',
}

const kinds: Record<string, StateKind> = {
  0: 'refused',
  1: 'waiting',
  2: 'done',
  3: 'running',
  4: 'running',
  5: 'done',
  6: 'refused',
}

const clocks: Record<number, string> = { 1: '-签入', 2: '-签出' }

type Order = Pick<PlanUser, 'status' | 'clockStatus'>

/** The state of somebody's order; `text` is the state's text. */
export function executorState({ status, clockStatus }: Order, text: string) {
  const clock = Number(status) === 3 ? (clocks[clockStatus] ?? '') : ''
  return { text: text + clock, kind: clock ? 'waiting' : (kinds[status] ?? 'running') }
}

/** What the manager may do with somebody's order. */
export function actionsFor({ status, clockStatus }: Order): ExecutorAction[] {
  switch (Number(status)) {
    case 0:
    case 1:
    case 2:
      return ['delete']
    case 3:
      return clockStatus === 1 ? ['signOut'] : clockStatus === 2 ? ['complete'] : []
    case 4:
    case 6:
      return ['continue']
    default:
      return []
  }
}
