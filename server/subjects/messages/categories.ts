/*
 * Sums up a user's messages for the message centre, one line for each pair of kind and project. It
 * makes a single pass over what newestFirst gives and collects the lines in a Map, relying on that
 * order throughout.
 */
import type { MessageCategory } from '@/features/messages/records'
import type { Calls } from '../../core/subject'
import { newestFirst } from './inbox'
import { kinds } from './tables'

const titles = new Map([
  [kinds.reports, '工作汇报'],
  [kinds.news, '工作动态'],
  [kinds.projects, '新项目'],
  [kinds.notices, '系统通知'],
  [kinds.approvals, '审批'],
  [kinds.money, '提现'],
  [kinds.companies, '企业'],
])

/** The messages of a user in short: one line for each kind and project. */
export const categories: Calls = ({ on, store }) => {
  on('GET api/Inform/GetNewMessage', ({ user }) => {
    const found = new Map<string, MessageCategory>()
    for (const { message, project } of newestFirst(store, user)) {
      const { noticeCategory, noticeContent, noticeTime, readed } = message
      const { prjId, prjType, prjCode = '', prjName = '' } = project ?? {}
      // Messages without a visible project share one line for each kind, with a key such as "2-".
      const key = `${noticeCategory}-${prjCode}`
      const category = found.get(key) ?? {
        prjId,
        prjType,
        type: noticeCategory,
        title: titles.get(noticeCategory) ?? '其他消息',
        prjName,
        bussinessID: prjCode,
        content: noticeContent,
        pushTime: noticeTime,
        count: 0,
      }
      // The newest message of a group comes first and sets its text and time; later ones only
      // raise the count if unread. Setting a key again keeps its place in the Map, so the lines
      // stay in order of their newest message.
      found.set(key, { ...category, count: category.count + (readed ? 0 : 1) })
    }
    return [...found.values()]
  })
}
