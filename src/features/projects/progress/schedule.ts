import type { PlanListItem } from '@/features/plans/records'

const close = { text: '项目关闭', status: '9' }
const restart = { text: '项目重启', status: '1' }

const actions: Record<number, { text: string; status: string }[]> = {
  0: [close],
  1: [{ text: '项目暂停', status: '8' }, close],
  2: [close],
  3: [restart],
  4: [restart],
  5: [restart],
  8: [{ text: '项目继续', status: '1' }],
  9: [restart],
}

/** The statuses that a project can be brought to from its progress. */
export const statusActions = (status: number) => actions[status] ?? []

/** How many of the tasks are done, in per cent; all of them once the project is finished. */
export function finishedShare(status: number, plans: Pick<PlanListItem, 'isFinish'>[]) {
  if (status === 2 || status === 3) return '100%'
  const finished = plans.filter(({ isFinish }) => Number(isFinish) === 0).length
  return finished ? `${Math.round((finished / plans.length) * 100)}%` : ''
}
