import type { PlanUser } from './records'

/** Somebody has accepted, begun or finished a task: it holds hours and records, which must stay. */
export const isWorkedOn = (people: Pick<PlanUser, 'status' | 'clockStatus'>[]) =>
  people.some(({ status, clockStatus }) => clockStatus || ['2', '3', '4', '6'].includes(String(status)))
