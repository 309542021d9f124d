/*
 * Takes the reports of participants and the likes for them. A report lies within its executor's
 * record and goes by the executor's id, so the calls for likes look it up there. Each call passes
 * through `seenTask` before it changes anything.
 */
import type { WorkTimeReport } from '@/features/calendar/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { seenTask, startTimeOf } from './access'
import { attachFiles } from './files'

export const reports: Calls = ({ on, store }) => {
  on<Partial<WorkTimeReport> & { taskId: string }>('POST PROC api/worktime/report', ({ body, user }) => {
    const task = seenTask(store, user, body.taskId)
    const executor = task.executors.find(({ userId }) => userId === user.id)
    // Seeing a task is not enough: team members and receivers of a report see it too, and a
    // creator can be a participant in a draft.
    if (!executor || !task.status) throw new Refusal('您不是该任务的参与人')
    if (executor.report) throw new Refusal('您已汇报过该任务')
    if (startTimeOf(task) > timeText()) throw new Refusal('任务尚未开始')
    const { content = '', userIds = [] } = body
    if (content.length < 25) throw new Refusal('任务执行情况内容不能低于25字')
    if (content.length > 800) throw new Refusal('内容过长')

    const createTime = timeText()
    // Drops duplicates and looks the users up before the executor is touched.
    const readers = [...new Set(userIds)].map((id) => store.users.get(id).id)
    const copies = readers.map((userId) => ({
      userId,
      createTime,
      readTime: userId === user.id ? createTime : '',
    }))
    // Reporting counts as reading, but an earlier read time stays.
    executor.readTime ||= createTime
    executor.report = { content, createTime, likedBy: [], copies }
    attachFiles(store, user, body, { reportId: executor.id })
  })

  on<{ id: string }>('POST PROC api/worktime/report/:id/like', ({ body, user }) => {
    const report = seenReport(store, user, body.id)
    if (!report.likedBy.includes(user.id)) report.likedBy.push(user.id)
  })

  on<{ id: string }>('DELETE PROC api/worktime/report/:id/like', ({ body, user }) => {
    const report = seenReport(store, user, body.id)
    report.likedBy = report.likedBy.filter((userId) => userId !== user.id)
  })
}

function seenReport(store: Store, user: User, id: string) {
  const { taskId, report } = store.taskExecutors.get(id)
  // Whoever may not see the task is refused before learning whether there is a report.
  seenTask(store, user, taskId)
  if (!report) throw new Refusal('记录不存在或已被删除')
  return report
}
