/*
 * Fills the calendar with example tasks for people and a project that must already be in the
 * store. Days are counted from today, so there are past, present and coming tasks whenever it
 * runs. `seedTask` adds the task, then its document, its executors and at last the reports, which
 * are written into those executors. It writes to the tables directly, without the checks of the
 * calls, so the list itself has to keep their rules.
 */
import { dateFromNow, daysFromNow } from '../../core/dates'
import { keepDocument } from '../../core/files'
import type { Store } from '../../core/store'
import type { People } from '../account/people'
import type { CalendarTask } from './tables'

type Person = 'manager' | 'constructionManager' | 'worker' | 'secondWorker'

/**
 * People and the project are given by name here and become ids in `seedTask`. The creator takes
 * part only if `to` names them as well.
 */
interface SeededTask extends Partial<CalendarTask> {
  /** The first and the last day, seen from today. */
  days: [first: number, last?: number]
  by: Person
  to: Person[]
  project?: string
  /** What participants have done. */
  reports?: { of: Person; content: string; copies?: Person[]; likes?: Person[]; photo?: string }[]
  /** The title of a document that comes with it. */
  document?: string
}

/**
 * Has to equal the `prjName` of a project in the store, as the project is found by it.
 */
const pumps = '普陀东礁船厂3号坞排水泵大修'
const everybody: Person[] = ['manager', 'constructionManager', 'worker', 'secondWorker']

/**
 * Whoever reports must also stand in the `to` of that task, because the report is put into their
 * executor. Reports belong only to tasks that have begun, and not to drafts.
 */
const tasks: SeededTask[] = [
  {
    days: [-12],
    taskType: 1,
    taskTitle: '1号泵解体检查',
    content: '按施工方案解体1号泵，逐件清洗、测量并拍照，重点检查导轴承间隙和叶轮汽蚀情况。',
    time1: '08:30',
    project: pumps,
    by: 'manager',
    to: ['constructionManager', 'worker', 'secondWorker'],
    document: '解体检查要点',
    reports: [
      {
        of: 'worker',
        content: '1号泵已解体，导轴承间隙0.62mm，超过允许值，叶轮进口边有三处汽蚀，最深4mm，照片已上传。',
        copies: ['constructionManager'],
        likes: ['manager', 'constructionManager'],
        photo: '叶轮汽蚀.jpg',
      },
      {
        of: 'secondWorker',
        content: '机械密封和轴套已拆下清洗，动环端面有划痕，需要更换；联轴器螺栓完好，可以继续使用。',
        likes: ['manager'],
      },
      {
        of: 'constructionManager',
        content: '解体检查当天完成，缺陷清单已交给船厂确认，叶轮安排堆焊修复，导轴承按新件更换。',
        copies: ['manager'],
      },
    ],
  },
  {
    days: [-5],
    taskType: 3,
    taskTitle: '叶轮堆焊交底会',
    content: '与船厂技术中心确认堆焊工艺、焊条牌号和静平衡要求，施工人员全部参加。',
    time1: '14:00',
    time2: '15:00',
    project: pumps,
    by: 'constructionManager',
    to: ['manager', 'constructionManager', 'worker'],
    reports: [
      {
        of: 'constructionManager',
        content: '会议确定采用A302焊条多层多道焊，每层清渣后探伤，焊后做静平衡，残余不平衡量不大于40g。',
        copies: ['manager', 'worker'],
        likes: ['worker'],
      },
      {
        of: 'worker',
        content: '已参加交底，明确了预热温度和层间温度的控制要求，焊条已领用并放入烘箱烘干备用。',
      },
    ],
  },
  {
    days: [0],
    taskType: 3,
    taskTitle: '坞修项目晨会',
    content: '通报各泵进度，安排当天吊装顺序，强调坞底作业的照明和通风。',
    project: pumps,
    by: 'manager',
    to: everybody,
    reports: [
      {
        of: 'constructionManager',
        content: '晨会按时召开，当天先吊1号泵转子，再清理2号泵流道，通风机和照明已安排专人检查。',
        copies: ['manager'],
      },
    ],
  },
  {
    days: [0],
    taskType: 5,
    taskTitle: '核对机械密封到货',
    content: '上午联系供应商，确认两套碳化硅机械密封的发货时间。',
    by: 'manager',
    to: ['manager'],
  },
  {
    days: [1],
    taskType: 2,
    taskTitle: '整理焊工证书复印件',
    content: '船厂要求进场焊工提交有效证书，整理后交到安全环保部。',
    by: 'worker',
    to: ['worker'],
  },
  {
    days: [1],
    taskType: 3,
    taskTitle: '验收标准沟通会',
    content: '与船东代表确认试运行时间、振动和温升的验收标准。',
    time1: '10:00',
    time2: '11:30',
    by: 'constructionManager',
    to: ['manager'],
  },
  {
    days: [2],
    taskType: 4,
    taskTitle: '月度安全检查',
    content: '检查项目：吊具、临时用电、消防器材。',
    status: 0,
    by: 'manager',
    to: ['constructionManager', 'manager'],
  },
  {
    days: [3, 5],
    taskType: 1,
    taskTitle: '1号泵回装对中',
    content: '转子回装，调整导轴承间隙，联轴器对中偏差不大于0.05mm，完成后手动盘车检查。',
    project: pumps,
    by: 'manager',
    to: ['constructionManager', 'worker', 'secondWorker'],
  },
]

export function seed(store: Store, people: People) {
  for (const task of tasks) seedTask(store, people, task)
}

function seedTask(
  store: Store,
  people: People,
  { days: [first, last], by, to, project, reports = [], document, ...fields }: SeededTask,
) {
  // Created the day before the task begins, but never later than yesterday: a first day of -12
  // gives -13, and a first day of 3 gives -1.
  const createTime = daysFromNow(Math.min(first, 0) - 1, '17:20:00')
  const { id: taskId, content } = store.calendarTasks.add({
    status: 1,
    ...fields,
    startDate: dateFromNow(first),
    endDate: last ? dateFromNow(last) : '',
    projectId: project && store.projects.find({ prjName: project })!.prjInfoId,
    createBy: people[by].id,
    createTime,
  })

  if (document) {
    // The stored document and its entry in `taskFiles` share this id; removing a file relies on
    // that.
    const id = `task-${taskId}.pdf`
    keepDocument(store, id, document, [content])
    store.taskFiles.put({ id, name: `${document}.pdf`, createBy: people[by].id, createTime, taskId })
  }
  for (const person of to) {
    const userId = people[person].id
    // The creator and those who reported have read the task. In the task for days 3 to 5 neither
    // applies to the three participants, so all of them still have it unread.
    const hasRead = person === by || reports.some(({ of }) => of === person)
    store.taskExecutors.add({ taskId, userId, createTime, readTime: hasRead ? createTime : '' })
  }
  for (const [index, { of, content: done, copies = [], likes = [], photo }] of reports.entries()) {
    // The index becomes the last digit of the minute, so reports follow each other at 16:30, 16:31
    // and 16:32, for ten reports at most. Those of today get 00:10 onwards, to lie in the past for
    // nearly the whole day.
    const time = daysFromNow(first, first ? `16:3${index}:00` : `00:1${index}:00`)
    const executor = store.taskExecutors.find({ taskId, userId: people[of].id })!
    executor.report = {
      content: done,
      createTime: time,
      likedBy: likes.map((person) => people[person].id),
      copies: copies.map((person) => ({ userId: people[person].id, createTime: time, readTime: '' })),
    }
    if (!photo) continue
    const id = `report-${executor.id}.jpg`
    // Stores the sample photo again under the report's own id, so that removing this file leaves
    // the sample in place.
    store.files.put({ ...store.files.get('photo-1.jpg'), id })
    store.taskFiles.put({
      id,
      name: photo,
      createBy: executor.userId,
      createTime: time,
      reportId: executor.id,
    })
  }
}
