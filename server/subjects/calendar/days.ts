/*
 * Answers with the user's tasks by day: marks for a month, the tasks that are not over on a given
 * day, and those that are. All three calls start from `search`, which narrows the tasks that
 * concern the user by the search text. Days come as digits in the path and are turned into dashed
 * dates, which compare as text in the order of time.
 */
import { taskTypes } from '@/features/calendar/records'
import type { DayMarks, DayTask } from '@/features/calendar/records'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { isRead, sourceOf, tasksOf } from './access'
import type { TaskWithPeople } from './access'

interface DayQuery extends PageQuery {
  /** 20260305 */
  day: string
  /** The search text. */
  extra?: string
}

export const days: Calls = ({ on, store }) => {
  on<{ month: string; extra?: string }>('GET PROC api/worktime/ym/:month', ({ body, user }) => {
    const found = search(store, user, body.extra)
    return daysOf(body.month)
      .map((day) => toMarks(day, found, user))
      .filter((marks) => marks.in + marks.out + marks.own)
  })

  // Without the digits pattern `ym/202603` would fit this path as well, with `ym` as the day.
  on<DayQuery>('GET PROC api/worktime/:day{[0-9]+}/:page', ({ body, user }) => {
    // A task from 5 to 8 March is still listed for 20260308, and from 20260309 on it belongs to
    // the history, whose condition is the exact opposite.
    const found = search(store, user, body.extra).filter((task) => lastDayOf(task) >= toDay(body.day))
    return listed(found.toSorted(byStart), body, user)
  })

  on<DayQuery>('GET PROC api/worktime/history/:day/:page', ({ body, user }) => {
    const found = search(store, user, body.extra).filter((task) => lastDayOf(task) < toDay(body.day))
    return listed(found.toSorted(byStart).toReversed(), body, user)
  })
}

const toDay = (digits: string) => digits.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3')
const lastDayOf = ({ startDate, endDate }: TaskWithPeople) => endDate || startDate
/**
 * A task without a time sorts before the timed ones of its day, as its text ends after the date.
 */
const startOf = ({ startDate, time1 }: TaskWithPeople) => startDate + time1
const byStart = (a: TaskWithPeople, b: TaskWithPeople) => startOf(a).localeCompare(startOf(b))

/** All days of a month that is given as 202603. */
function daysOf(month: string) {
  const [year, number] = [Number(month.slice(0, 4)), Number(month.slice(4))]
  // Day 0 is the last day of the month before, and `Date` counts months from 0: for 202602 this
  // asks for day 0 of March and gets 28.
  const count = new Date(year, number, 0).getDate()
  return Array.from({ length: count }, (_, day) => toDay(`${month}${String(day + 1).padStart(2, '0')}`))
}

function search(store: Store, user: User, text?: string) {
  return tasksOf(store, user).filter(({ taskTitle, content, projectId, executors }) => {
    const project = store.projects.find({ prjInfoId: projectId })
    const reports = executors.map(({ report }) => report?.content ?? '')
    return hasText([taskTitle, content, project?.prjName ?? '', project?.prjCode ?? '', ...reports], text)
  })
}

function toMarks(day: string, found: TaskWithPeople[], user: User): DayMarks {
  const sources = found
    .filter((task) => task.startDate <= day && lastDayOf(task) >= day)
    .map((task) => sourceOf(task, user))
  const count = (wanted: number) => sources.filter((source) => source === wanted).length
  return { day, own: count(0), in: count(1), out: count(2) }
}

const listed = (found: TaskWithPeople[], query: DayQuery, user: User) =>
  paged(
    found.map((task) => toRow(task, user)),
    query,
  )

function toRow(task: TaskWithPeople, user: User): DayTask {
  // Missing for a creator who takes no part and for somebody who only got a copy of a report; for
  // both, the task is finished when all participants have reported.
  const own = task.executors.find(({ userId }) => userId === user.id)
  const isReceived = task.createBy !== user.id
  return {
    id: task.id,
    taskDate: task.startDate,
    taskCategory: taskTypes[task.taskType - 1] ?? '',
    taskTitle: task.taskTitle,
    source: sourceOf(task, user),
    read: isRead(task, user),
    status: task.status,
    // For a participant it is done with the own report, for the sender with the last one.
    finish: isReceived && own ? !!own.report : task.executors.every(({ report }) => report),
  }
}
