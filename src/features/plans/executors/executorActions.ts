import type { StateKind } from '@/components/stateKinds'
import type { PlanUser } from '../records'

/** What the manager may do with somebody's order, and what is asked before. */
export const questions = {
  删除工单: '是否删除当前工单？',
  继续执行: '是否继续执行当前工单？',
  工单签出: '是否签出当前工单？',
  工单完成: '是否完成当前工单？',
}

export type ExecutorAction = keyof typeof questions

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

/** The state of somebody's order; `text` is the state's text. */
export function executorState({ status, clockStatus }: PlanUser, text: string) {
  const clock = Number(status) === 3 ? (clocks[clockStatus] ?? '') : ''
  return { text: text + clock, kind: clock ? 'waiting' : (kinds[status] ?? 'running') }
}
