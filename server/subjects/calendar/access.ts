import type { TaskSource } from '@/features/calendar/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { User } from '../../core/tables'
import { rolesOf } from '../projects/rights'
import type { CalendarTask, Reader, TaskExecutor } from './tables'

/** A task with those who take part in it. */
export interface TaskWithPeople extends CalendarTask {
  executors: TaskExecutor[]
}

const withPeople = (store: Store, task: CalendarTask): TaskWithPeople => ({
  ...task,
  executors: store.taskExecutors.list({ taskId: task.id }),
})

const allWithPeople = (store: Store, where?: Partial<CalendarTask>) =>
  store.calendarTasks.list(where).map((task) => withPeople(store, task))

/** The tasks in the user's calendar: one's own, those one takes part in, and those of which one got a report. */
export const tasksOf = (store: Store, user: User) =>
  allWithPeople(store).filter((task) => concerns(task, user))

/** The tasks in the time axis of a project: its team finds all that were sent. */
export function tasksOfProject(store: Store, user: User, projectId: string) {
  const isInTeam = rolesOf(store, user, projectId).length > 0
  return allWithPeople(store, { projectId, status: 1 }).filter((task) => isInTeam || concerns(task, user))
}

/** The user's copies of a task: as a participant and with each report. */
export const copiesOf = ({ executors }: TaskWithPeople, user: User): Reader[] =>
  executors
    .flatMap((executor) => [executor, ...(executor.report?.copies ?? [])])
    .filter(({ userId }) => userId === user.id)

const concerns = (task: TaskWithPeople, user: User) =>
  task.createBy === user.id || (task.status === 1 && copiesOf(task, user).length > 0)

export function seenTask(store: Store, user: User, id: string) {
  const task = withPeople(store, store.calendarTasks.get(id))
  const isInTeam = task.status === 1 && !!task.projectId && rolesOf(store, user, task.projectId).length > 0
  if (!isInTeam && !concerns(task, user)) throw new Refusal('您没有查看该任务的权限')
  return task
}

/** Once there is a report, a task stays as it was carried out. */
export function changeableTask(store: Store, user: User, id: string) {
  const task = withPeople(store, store.calendarTasks.get(id))
  if (task.createBy !== user.id) throw new Refusal('只有创建人可以修改任务')
  if (task.executors.some(({ report }) => report)) throw new Refusal('任务已有汇报，不能再修改')
  return task
}

export const isAlone = ({ executors, createBy }: TaskWithPeople) =>
  executors.every(({ userId }) => userId === createBy)

export function sourceOf(task: TaskWithPeople, user: User): TaskSource {
  if (task.createBy !== user.id) return 1
  return isAlone(task) ? 0 : 2
}

/** A sender sees whether all others have read the task. */
export function isRead(task: TaskWithPeople, user: User) {
  const isSender = task.createBy === user.id
  const copies = isSender ? task.executors.filter(({ userId }) => userId !== user.id) : copiesOf(task, user)
  return copies.every(({ readTime }) => readTime)
}

export const startTimeOf = ({ startDate, time1 }: CalendarTask) => `${startDate} ${time1 || '00:00'}:00`
