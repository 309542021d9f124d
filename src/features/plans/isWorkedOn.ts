import type { PlanUser } from './records'

/** Somebody has clocked in for a task: it holds hours, which must stay. */
export const isWorkedOn = (people: Pick<PlanUser, 'clockStatus'>[]) =>
  people.some(({ clockStatus }) => clockStatus)
