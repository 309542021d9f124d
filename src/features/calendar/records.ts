/** The names of the kinds of tasks; a task holds its place among them, from 1. */
export const taskTypes = ['项目', '待办', '会议', '记录', '提醒'] as const

/** From whom a task comes: 0 the user made it and takes part alone, 1 received, 2 sent to others. */
export type TaskSource = 0 | 1 | 2

/** A task of the work calendar: one user plans it, its participants carry it out and report. */
export interface WorkTimeTask {
  id: string
  taskType: number
  taskTitle?: string
  startDate: string
  /** The last day of a task that takes several, which has no times. */
  endDate?: string
  /** When a task of one day begins and ends: 08:30. */
  time1?: string
  time2?: string
  projectId?: string
  projectCode?: string
  projectName?: string
  projectManager?: string
  content?: string
  /** 0 a draft, which only its creator sees; 1 sent. */
  status: 0 | 1
  createBy: string
  /** The creator's name. */
  owner: string
  createTime: string
  /** From then on it can be carried out. */
  startTime: string
  read: boolean
  /** Nobody but its creator takes part. */
  alone: boolean
  executors: TaskPerson[]
  attachments: TaskAttachment[]
}

/** Somebody who takes part in a task or gets a copy of a report; or a user who may be picked for it. */
export interface TaskPerson {
  /** Of the entry; of a user who was picked here, the user's own. */
  id: string
  userId?: string
  userName?: string
  /** The name of a user who was picked here. */
  realName?: string
  phone?: string
  avatar?: string
  /** 0 unread; 1 and 2 read. */
  status?: 0 | 1 | 2
  readTime?: string
  createTime?: string
  report?: TaskReport
}

/** What a participant has done. */
export interface TaskReport {
  id: string
  content: string
  status: 1
  createTime: string
  attachments: TaskAttachment[]
  likeCount: number
  /** The viewer likes it. */
  liked: boolean
  /** Who got a copy. */
  recipientors: TaskPerson[]
}

export interface TaskAttachment {
  id: string
  name: string
  extension?: string
  createTime?: string
}

/** What the editor sends of a task: all that the server has of it, and what was changed. */
export interface TaskInput extends Partial<WorkTimeTask> {
  taskType: number
  status: 0 | 1
  /** 1 a task of its own, 2 the next step after another one, which began on `lastStartDate`. */
  buildType: 1 | 2
  lastStartDate?: string
  userIds: string[]
  attachmentIds: string[]
  removedAttachIds: string[]
}

export interface WorkTimeReport {
  taskId: string
  executorId: string
  content: string
  status: 1
  /** Who gets a copy. */
  userIds: string[]
  attachments: TaskAttachment[]
  attachmentIds: string[]
  removedAttachIds: string[]
}

/** How many tasks of a day the user has received, sent to others and made for nobody else. */
export interface DayMarks {
  day: string
  in: number
  out: number
  own: number
}

/** A task in the list of a day. */
export interface DayTask {
  id: string
  taskDate: string
  taskCategory: string
  taskTitle?: string
  source: TaskSource
  read: boolean
  status: 0 | 1
  finish: boolean
}

/** A task in the time axis of its project. */
export interface TimeAxisStep {
  taskId: string
  date: string
  /** From the step before to this one. */
  days: number
  items: TimeAxisEntry[]
}

export interface TimeAxisEntry {
  /** The task's own; else a participant's, which has no time until there is a report. */
  isTask: boolean
  userName: string
  avatar?: string
  time?: string
  content?: string
  likeCount: number
  attachCount: number
  attachments: TaskAttachment[]
}
