/*
 * Opens, saves and deletes tasks and takes in files for them. A save checks the right to change an
 * old task and then the input before it writes anything; the task comes first, because its
 * participants and files are tied to its id. `toTask` joins the record with its project, people,
 * reports and files as the given user sees them.
 */
import type { TaskInput, WorkTimeTask } from '@/features/calendar/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { managerNames } from '../projects/projects'
import { seenProject } from '../projects/rights'
import { changeableTask, copiesOf, isAlone, isRead, seenTask, startTimeOf, tasksOf } from './access'
import type { TaskWithPeople } from './access'
import { attachFiles, filesOf, removeFiles, uploadFile } from './files'
import { toPerson } from './people'

export const tasks: Calls = ({ on, store }) => {
  on<{ id: string }>('GET PROC api/worktime/:id', ({ body, user }): WorkTimeTask => {
    const task = seenTask(store, user, body.id)
    // Marks all of the user's copies, as a participant and of reports, and has to run before
    // `toTask` so that the answer shows them as read. The first read time stays.
    for (const copy of copiesOf(task, user)) copy.readTime ||= timeText()
    return toTask(store, user, task)
  })

  on<TaskInput>('POST PROC api/worktime', ({ body, user }) => {
    const old = body.id ? changeableTask(store, user, body.id) : undefined
    check(store, user, body)
    // A task that was sent can't be taken back into the drafts.
    const fields = { ...body, status: old?.status || body.status }
    const { id } = old
      ? store.calendarTasks.change(old.id, { ...fields, createBy: user.id, createTime: old.createTime })
      : store.calendarTasks.add({ ...fields, createBy: user.id, createTime: timeText() })
    setExecutors(store, user, id, body.userIds)
    attachFiles(store, user, body, { taskId: id })
    return id
  })

  on<{ id: string }>('DELETE PROC api/worktime/:id', ({ body, user }) => {
    // There can be no reports here, since `changeableTask` refuses once there is one, so the files
    // of the task itself are all that has to go with it.
    const { id, executors } = changeableTask(store, user, body.id)
    for (const executor of executors) store.taskExecutors.remove(executor.id)
    removeFiles(store, { taskId: id })
    store.calendarTasks.remove(id)
  })

  on('POST PROC api/worktime/attach', (call) => uploadFile(store, call))
}

function check(store: Store, user: User, task: TaskInput) {
  const { taskType, taskTitle = '', content = '', projectId, startDate, endDate, status } = task
  if (!startDate) throw new Refusal('请选择任务时间')
  // A task of one day leaves the end empty; the same date twice is refused.
  if (endDate && endDate <= startDate) throw new Refusal('截止日期必须晚于起始日期')
  // Who takes part in a task may plan its next step, whatever they see of the project.
  if (projectId && !tasksOf(store, user).some((known) => known.projectId === projectId))
    seenProject(store, user, projectId)
  if ((taskTitle ?? '').length > 30 || (content ?? '').length > 800) throw new Refusal('内容过长')
  // With status 0, title, project and content may be missing, but the dates and lengths above have
  // to be right.
  if (!status) return
  if (!taskTitle) throw new Refusal('任务标题不能为空')
  if (taskType === 1 && !projectId) throw new Refusal('请选择项目')
  if (!content) throw new Refusal('任务内容不能为空')
}

/** Those who stay have read what they have read. A task for nobody is its creator's own. */
function setExecutors(store: Store, creator: User, taskId: string, userIds: string[] = []) {
  // The set drops duplicates, so nobody gets two parts in one task.
  const wanted = new Set(userIds.length ? userIds.map((id) => store.users.get(id).id) : [creator.id])
  // `delete` tells whether the user is wanted and strikes them off at once, so only newcomers
  // remain for the loop below. With worker and leader present and worker and other wanted, the
  // leader is removed, the worker's record stays untouched and the other is added.
  for (const { id, userId } of store.taskExecutors.list({ taskId }))
    if (!wanted.delete(userId)) store.taskExecutors.remove(id)
  const createTime = timeText()
  for (const userId of wanted)
    store.taskExecutors.add({
      taskId,
      userId,
      createTime,
      readTime: userId === creator.id ? createTime : '',
    })
}

function toTask(store: Store, user: User, task: TaskWithPeople): WorkTimeTask {
  const project = store.projects.find({ prjInfoId: task.projectId })
  // The later entries replace the bare executors of the spread task, and in each of them the
  // user's id from `toPerson` gives way to the executor's, by which the report is liked and its
  // files are found.
  return {
    ...task,
    projectCode: project?.prjCode,
    projectName: project?.prjName,
    projectManager: project && managerNames(store)(project),
    owner: store.users.get(task.createBy).name,
    startTime: startTimeOf(task),
    read: isRead(task, user),
    alone: isAlone(task),
    executors: task.executors.map((executor) => ({
      ...toPerson(store, executor),
      id: executor.id,
      report: executor.report && {
        id: executor.id,
        content: executor.report.content,
        status: 1,
        createTime: executor.report.createTime,
        attachments: filesOf(store, { reportId: executor.id }),
        likeCount: executor.report.likedBy.length,
        liked: executor.report.likedBy.includes(user.id),
        recipientors: executor.report.copies.map((copy) => toPerson(store, copy)),
      },
    })),
    attachments: filesOf(store, { taskId: task.id }),
  }
}
