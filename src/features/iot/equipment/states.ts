import type { StateText } from '@/components/stateKinds'

/** The states of a piece of equipment, by `equipmentStatus`. */
export const equipmentStates: Record<number, StateText> = {
  1: { text: '空闲', kind: 'running' },
  2: { text: '使用中', kind: 'waiting' },
  3: { text: '维护中', kind: 'waiting' },
  4: { text: '已下架', kind: 'waiting' },
}

/** The state of a rent. */
export const rentState = ({ equipmentRentStates }: { equipmentRentStates: number }): StateText => ({
  text: Number(equipmentRentStates) === 1 ? '使用中' : '已完成',
  kind: Number(equipmentRentStates) === 2 ? 'running' : 'waiting',
})
