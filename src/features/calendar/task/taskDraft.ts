import { dayOf, dayText } from '@/core/dates'
import { userIdOf, withUser } from '../people/taskPeople'
import type { TaskInput, TaskPerson, WorkTimeTask } from '../records'
import { newFiles } from '../shared/attachedFiles'
import type { AttachedFiles } from '../shared/attachedFiles'
import type { TaskTimes } from './taskDates'

export type ProjectInfo = Pick<WorkTimeTask, 'projectId' | 'projectCode' | 'projectName' | 'projectManager'>

/** A task while it is written. */
export interface TaskDraft extends Pick<TaskInput, 'id' | 'taskType' | 'buildType' | 'lastStartDate'> {
  /** What the server has: it gets back what the form doesn't show. */
  stored?: WorkTimeTask
  /** It was sent before, and can only be sent again. */
  isSent: boolean
  taskTitle: string
  content: string
  times: TaskTimes
  projectInfo: ProjectInfo
  executors: TaskPerson[]
  files: AttachedFiles
}

/** A task for a day; for today when that is over. */
export const newTask = (date = '', today = dayText()): TaskDraft => ({
  taskType: 1,
  buildType: 1,
  isSent: false,
  taskTitle: '',
  content: '',
  times: { startDate: date > today ? date : today },
  projectInfo: {},
  executors: [],
  files: newFiles(),
})

export const toDraft = (task: WorkTimeTask): TaskDraft => ({
  id: task.id,
  stored: task,
  taskType: task.taskType,
  buildType: 1,
  isSent: !!task.status,
  taskTitle: task.taskTitle ?? '',
  content: task.content ?? '',
  times: {
    startDate: dayOf(task.startDate),
    endDate: dayOf(task.endDate),
    time1: task.time1,
    time2: task.time2,
  },
  projectInfo: projectOf(task),
  executors: [...task.executors],
  files: newFiles(task.attachments),
})

/** The task that follows another one. */
export const nextStepOf = (task: WorkTimeTask): TaskDraft => ({
  ...toDraft(task),
  id: undefined,
  stored: undefined,
  isSent: false,
  buildType: 2,
  lastStartDate: dayOf(task.startDate),
  times: { startDate: '' },
  executors: withUser(task.executors),
  files: newFiles(),
})

export const projectOf = ({ projectId, projectCode, projectName, projectManager }: ProjectInfo) => ({
  projectId,
  projectCode,
  projectName,
  projectManager,
})

export const toInput = (draft: TaskDraft, status: 0 | 1): TaskInput => ({
  ...draft.stored,
  ...projectOf(draft.projectInfo),
  id: draft.id,
  taskType: draft.taskType,
  taskTitle: draft.taskTitle,
  content: draft.content,
  startDate: draft.times.startDate,
  // Empty texts: the server keeps what is missing.
  endDate: draft.times.endDate ?? '',
  time1: draft.times.time1 ?? '',
  time2: draft.times.time2 ?? '',
  projectId: draft.projectInfo.projectId ?? '',
  buildType: draft.buildType,
  lastStartDate: draft.lastStartDate,
  status,
  executors: draft.executors,
  userIds: draft.executors.map(userIdOf),
  ...draft.files,
})

/** Why a task can't be saved; a draft may have gaps. */
export function faultOf({ taskTitle, taskType, projectInfo, content, times }: TaskDraft, status: 0 | 1) {
  if (status && !taskTitle) return '任务标题不能为空'
  if (status && taskType === 1 && !projectInfo.projectId) return '请选择项目'
  if (status && !content) return '任务内容不能为空'
  if (!times.startDate) return '请选择任务时间'
}
