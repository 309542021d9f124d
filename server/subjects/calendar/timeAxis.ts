/*
 * Answers the time axis call with the tasks of a project, latest start first, cut into pages. The
 * handler narrows the tasks by a person's name, sorts them, pairs each with the one that started
 * before it and cuts the page; toStep then turns a pair into a step. A step opens with the entry
 * of the task itself and goes on with one entry for each executor.
 */
import type { TimeAxisEntry, TimeAxisStep } from '@/features/calendar/records'
import { daysBetween } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import { startTimeOf, tasksOfProject } from './access'
import type { TaskWithPeople } from './access'
import { filesOf } from './files'

interface AxisQuery extends PageQuery {
  projectId: string
  /** The name of who sent a task or takes part in it. */
  creator?: string
}

export const timeAxis: Calls = ({ on, store }) => {
  on<AxisQuery>('GET PROC api/worktime/project1/:projectId', ({ body, user }) => {
    // The search is for a name while tasks hold user ids, so the ids of creator and executors are
    // turned into names first.
    const nameOf = (userId: string) => store.users.get(userId).name
    const found = tasksOfProject(store, user, body.projectId)
      .filter(({ createBy, executors }) =>
        hasText([createBy, ...executors.map(({ userId }) => userId)].map(nameOf), body.creator),
      )
      .toSorted((a, b) => startTimeOf(b).localeCompare(startTimeOf(a)))
    // Pairing has to come before paging: the last task on a page is measured against the first one
    // of the next page. The earliest task has no neighbour, so its days are 0.
    const steps = found.map((task, index) => ({ task, before: found[index + 1] }))
    const page = paged(steps, body)
    return { ...page, items: page.items.map(({ task, before }) => toStep(store, task, before)) }
  })
}

function toStep(store: Store, task: TaskWithPeople, before?: TaskWithPeople): TimeAxisStep {
  const { id: taskId, startDate, taskTitle, content, createBy, createTime, executors } = task
  const attachments = filesOf(store, { taskId })
  return {
    taskId,
    date: startDate,
    days: before ? daysBetween(before.startDate, startDate) : 0,
    items: [
      {
        ...nameAndPicture(store, createBy),
        isTask: true,
        time: createTime,
        content: `${taskTitle}\n${content}`,
        likeCount: 0,
        attachCount: attachments.length,
        attachments,
      },
      ...executors.map(({ id, userId, report }): TimeAxisEntry => {
        // Files of a report are found by the id of the executor's entry. An executor without a
        // report still gets an entry, with no time or content and 0 likes.
        const files = filesOf(store, { reportId: id })
        return {
          ...nameAndPicture(store, userId),
          isTask: false,
          time: report?.createTime,
          content: report?.content,
          likeCount: report?.likedBy.length ?? 0,
          attachCount: files.length,
          attachments: files,
        }
      }),
    ],
  }
}

function nameAndPicture(store: Store, userId: string) {
  const { name, head } = store.users.get(userId)
  return { userName: name, avatar: head }
}
