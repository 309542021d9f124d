/*
 * Turns the record of an air switch into display texts: what it powers with its starting range,
 * and its present state. The table `uses` names, for each use, the two threshold fields that are
 * then read from the device.
 */
import type { StateText } from '@/components/stateKinds'
import type { IotDevice } from '../records'

const uses = {
  1: {
    text: '制冷',
    label: '自启范围(℃)',
    start: 'refrigerationOpenStartValue',
    end: 'refrigerationOpenEndValue',
  },
  2: {
    text: '制热',
    label: '自启范围(℃)',
    start: 'calefactionOpenStartValue',
    end: 'calefactionOpenEndValue',
  },
  3: { text: '除湿', label: '自启范围(%)', start: 'arefactionOpenStartValue', end: 'arefactionOpenEndValue' },
} as const

/** What an air switch powers, and the range in which it goes on by itself. */
export function useOfSwitch(device: IotDevice): { text: string; range?: string } {
  const use = uses[device.deviceUseType as keyof typeof uses]
  // Codes outside the table, 4 among them, get the text of dehumidifying but no range.
  if (!use) return { text: '除湿' }
  const { text, label, start, end } = use
  // `??` keeps a threshold of 0; a missing one becomes a dash, as in "26 - —".
  return { text, range: `${label} ${device[start] ?? '—'} - ${device[end] ?? '—'}` }
}

export function stateOfSwitch({ onlineStatus, isSwitchNotify }: IotDevice): StateText {
  // Comes first, so that an offline device doesn't show its last switch position. A missing
  // `onlineStatus` counts as offline, too.
  if (!onlineStatus) return { text: '已离线', kind: 'done' }
  if (String(isSwitchNotify) === '0') return { text: '分闸', kind: 'done' }
  return String(isSwitchNotify) === '1'
    ? { text: '合闸', kind: 'running' }
    : { text: '合闸中', kind: 'waiting' }
}
