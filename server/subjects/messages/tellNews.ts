import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'

/** Sends a user a message about the work on a project. */
export function tellNews(
  store: Store,
  userId: string,
  { prjId, title, content }: { prjId: string; title: string; content: string },
) {
  store.messages.add({
    userId,
    corpId: store.users.get(userId).corpId,
    noticeCategory: 2,
    noticeTitle: title,
    noticeContent: content,
    noticeTime: timeText(),
    prjId,
    readed: 0,
  })
}
