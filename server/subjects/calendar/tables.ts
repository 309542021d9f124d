import { timeText } from '../../core/dates'
import { RecordTable } from '../../core/recordTable'
import { Table } from '../../core/table'

export const tables = () => ({
  calendarTasks: new RecordTable<CalendarTask>('id', () => ({
    taskType: 1,
    taskTitle: '',
    startDate: '',
    endDate: '',
    time1: '',
    time2: '',
    projectId: '',
    content: '',
    status: 0,
    createBy: '',
    createTime: timeText(),
  })),
  taskExecutors: new Table<TaskExecutor>(),
  taskFiles: new Table<TaskFile>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface CalendarTask {
  id: string
  taskType: number
  taskTitle: string
  startDate: string
  /** Empty for a task of one day. */
  endDate: string
  time1: string
  time2: string
  projectId: string
  content: string
  /** 0 a draft, 1 sent. */
  status: 0 | 1
  createBy: string
  createTime: string
}

/** A user's part in a task. Its report, one at most, is known by the same id. */
export interface TaskExecutor extends Reader {
  id: string
  taskId: string
  report?: {
    content: string
    createTime: string
    likedBy: string[]
    copies: Reader[]
  }
}

export interface Reader {
  userId: string
  createTime: string
  /** Empty until the user has opened the task. */
  readTime: string
}

/** A file under the id of the stored one. It belongs to a task, its report or an entry of a work report once that is saved. */
export interface TaskFile {
  id: string
  name: string
  createBy: string
  createTime: string
  taskId?: string
  reportId?: string
  entryId?: string
}
