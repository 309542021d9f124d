import { dayOf, dayText } from '@/core/dates'
import { userIdOf, withUser } from '../people/taskPeople'
import type { TaskInput, TaskPerson, WorkTimeTask } from '../records'
import { newFiles } from '../shared/attachedFiles'
import type { AttachedFiles } from '../shared/attachedFiles'
import type { Unsaved } from './drafts'

export type ProjectInfo = Pick<WorkTimeTask, 'projectId' | 'projectCode' | 'projectName' | 'projectManager'>

/** A task while it is written. */
export interface TaskDraft
  extends Unsaved, Partial<WorkTimeTask>, Pick<TaskInput, 'buildType' | 'lastStartDate'> {
  taskType: number
  taskTitle: string
  content: string
  startDate: string
  executors: TaskPerson[]
  files: AttachedFiles
}

/** Empty texts take away what the server has: it keeps what is missing. */
const blank = (): TaskDraft => ({
  taskType: 1,
  buildType: 1,
  taskTitle: '',
  content: '',
  startDate: '',
  endDate: '',
  time1: '',
  time2: '',
  projectId: '',
  executors: [],
  files: newFiles(),
})

/** A task for a day; for today when that is over. */
export const newTask = (date = '', today = dayText()): TaskDraft => ({
  ...blank(),
  startDate: date > today ? date : today,
})

export const toDraft = (task: WorkTimeTask): TaskDraft => ({
  ...blank(),
  ...task,
  startDate: dayOf(task.startDate),
  endDate: dayOf(task.endDate),
  executors: [...task.executors],
  files: newFiles(task.attachments),
})

/** The task that follows another one. */
export const nextStepOf = (task: WorkTimeTask): TaskDraft => ({
  ...blank(),
  ...projectOf(task),
  taskType: task.taskType,
  taskTitle: task.taskTitle ?? '',
  content: task.content ?? '',
  buildType: 2,
  lastStartDate: dayOf(task.startDate),
  executors: withUser(task.executors),
})

export const projectOf = ({ projectId, projectCode, projectName, projectManager }: ProjectInfo) => ({
  projectId,
  projectCode,
  projectName,
  projectManager,
})

export const toInput = ({ files, isUnanswered: _known, ...task }: TaskDraft, status: 0 | 1): TaskInput => ({
  ...task,
  status,
  userIds: task.executors.map(userIdOf),
  ...files,
})

/** Why a task can't be saved; a draft may have gaps. */
export function faultOf({ taskTitle, taskType, projectId, content, startDate }: TaskDraft, status: 0 | 1) {
  if (status && !taskTitle) return '任务标题不能为空'
  if (status && taskType === 1 && !projectId) return '请选择项目'
  if (status && !content) return '任务内容不能为空'
  if (!startDate) return '请选择任务时间'
}
