/*
 * Turns the status number of a rent into its label and kind; numbers without an entry read as
 * expired.
 */
import type { StateText } from '@/components/stateKinds'

const states: Record<number, StateText> = {
  1: { text: '申请中', kind: 'waiting' },
  2: { text: '待使用', kind: 'waiting' },
  3: { text: '使用中', kind: 'waiting' },
  4: { text: '已完成', kind: 'running' },
}

export const rentState = (status: number): StateText => states[status] ?? { text: '已过期', kind: 'waiting' }
