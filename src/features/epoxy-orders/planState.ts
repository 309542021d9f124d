import type { StateKind } from '@/components/stateKinds'
import { dayOf } from '@/core/dates'
import { dictText } from '@/core/dictionary'
import type { EpoxyWorkOrder } from './records'

const kinds: Record<string, StateKind> = { 1: 'waiting', 2: 'waiting', 7: 'done', 8: 'waiting' }

/** The state of a dispatch order, for its badge. */
export const planState = (planStatus: string) => ({
  text: dictText('HY002', planStatus),
  kind: kinds[planStatus] ?? 'running',
})

const answerKinds: Record<string, StateKind> = { 0: 'waiting', 1: 'waiting', 2: 'refused', 3: 'running' }

/** The state of a worker's part in an order, for its badge. */
const answerState = (orderStatus: string) => ({
  text: dictText('HY006', orderStatus),
  kind: answerKinds[orderStatus] ?? 'done',
})

/** The state of an order for its worker: the own answer, and once the work has begun how that goes on. */
export const orderState = ({
  orderStatus,
  planStatus,
}: Pick<EpoxyWorkOrder, 'orderStatus' | 'planStatus'>) =>
  ['1', '3'].includes(String(orderStatus)) && Number(planStatus) >= 5
    ? planState(planStatus)
    : answerState(orderStatus)

export const equipmentText = (equipment: string | number) => dictText('HY018', equipment)

/** From when to when an order is planned. */
export const periodText = (start: string, end: string) =>
  [start, end].map((time) => dayOf(time) || '-').join(' 至 ')

/** A number of the order; empty where it was never filled in. */
export const withUnit = (count: number | undefined, unit: string) =>
  count === undefined ? '' : `${count} ${unit}`
