import type { MessageCategory } from '@/features/messages/records'
import type { Calls } from '../../core/subject'
import { newestFirst } from './inbox'

const titles: Record<number, string> = { 1: '工作汇报', 2: '工作动态', 3: '新项目', 4: '系统通知' }

/** The messages of a user in short: one line for each kind and project. */
export const categories: Calls = ({ on, store }) => {
  on('GET api/Inform/GetNewMessage', ({ user }) => {
    const found = new Map<string, MessageCategory>()
    for (const { noticeCategory, noticeContent, noticeTime, prjId, readed } of newestFirst(store, user)) {
      const key = `${noticeCategory}-${prjId}`
      const project = store.projects.find({ prjInfoId: prjId })
      const category = found.get(key) ?? {
        type: noticeCategory,
        title: titles[noticeCategory] ?? '其他消息',
        prjName: project?.prjName ?? '',
        prjId,
        bussinessID: project?.prjCode ?? '',
        content: noticeContent,
        pushTime: noticeTime,
        count: 0,
      }
      found.set(key, { ...category, count: category.count + (readed ? 0 : 1) })
    }
    return [...found.values()]
  })
}
