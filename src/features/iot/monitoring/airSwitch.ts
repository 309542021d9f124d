import type { StateKind } from '@/components/stateKinds'
import type { IotDevice } from '../records'

/** What an air switch powers, and the range in which it goes on by itself. Codes come as numbers or as texts. */
export function useOfSwitch(device: IotDevice) {
  const {
    refrigerationOpenStartValue,
    refrigerationOpenEndValue,
    calefactionOpenStartValue,
    calefactionOpenEndValue,
    arefactionOpenStartValue,
    arefactionOpenEndValue,
  } = device
  const range = (start = '—' as number | string, end = '—' as number | string) => `${start} - ${end}`
  switch (String(device.deviceUseType)) {
    case '1':
      return {
        text: '制冷',
        rangeLabel: '自启范围(℃)',
        range: range(refrigerationOpenStartValue, refrigerationOpenEndValue),
      }
    case '2':
      return {
        text: '制热',
        rangeLabel: '自启范围(℃)',
        range: range(calefactionOpenStartValue, calefactionOpenEndValue),
      }
    case '3':
      return {
        text: '除湿',
        rangeLabel: '自启范围(%)',
        range: range(arefactionOpenStartValue, arefactionOpenEndValue),
      }
    default:
      return { text: '除湿' }
  }
}

export function stateOfSwitch({ onlineStatus, isSwitchNotify }: IotDevice): {
  text: string
  kind: StateKind
} {
  if (!onlineStatus) return { text: '已离线', kind: 'done' }
  if (String(isSwitchNotify) === '0') return { text: '分闸', kind: 'done' }
  return String(isSwitchNotify) === '1'
    ? { text: '合闸', kind: 'running' }
    : { text: '合闸中', kind: 'waiting' }
}
