import { toDate } from '@/core/dates'
import type { TaskPerson, TaskReport, TaskSource, WorkTimeTask } from '../records'

/** Somebody who takes part in a task and has reported. */
export type Reporter = TaskPerson & { report: TaskReport }

export const sourceOf = ({ createBy, alone }: WorkTimeTask, userId: string): TaskSource => {
  if (createBy !== userId) return 1
  return alone ? 0 : 2
}

/** What a user does with a task: a draft and what has not begun is changed by its creator, what has begun is carried out once. */
export function modeOf(task: WorkTimeTask, userId: string, now = new Date()) {
  const hasBegun = toDate(task.startTime) <= now
  if (!task.status || (task.createBy === userId && !hasBegun)) return 'edit'
  const own = task.executors.find((person) => person.userId === userId)
  return hasBegun && own && !own.report ? 'execute' : 'view'
}

/** The reports that a user reads, the newest first: the creator all, others their own and those of which they have a copy. */
export function reportsFor({ executors, createBy }: WorkTimeTask, userId: string) {
  const concerns = ({ userId: writer, report }: Reporter) =>
    createBy === userId || writer === userId || report.recipientors.some((reader) => reader.userId === userId)
  return executors
    .filter((person): person is Reporter => !!person.report)
    .filter(concerns)
    .toSorted((a, b) => b.report.createTime.localeCompare(a.report.createTime))
}
