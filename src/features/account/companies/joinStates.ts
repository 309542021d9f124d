/*
 * Gives the text and the display kind for each status of an application to join a company.
 */
import type { StateText } from '@/components/stateKinds'
import type { JoinApplication } from '../records'

export const joinStates: Record<JoinApplication['applyStatus'], StateText> = {
  0: { text: '待审批', kind: 'waiting' },
  1: { text: '通过', kind: 'running' },
  2: { text: '拒绝', kind: 'refused' },
}
