import { $http } from '@/core/http'
import { openPushedPage } from '@/core/shell'
import { useAction } from '@/core/useAction'
import { open } from '@/phone/pages'
import type { MessageItem, MessageSubject, NoticeItem } from './records'

export type Entry = MessageItem | NoticeItem

/** What pages show of messages and notices alike, though the fields have other names. */
export const toShown = (entry: Entry) =>
  'readed' in entry
    ? {
        title: entry.noticeTitle,
        content: entry.noticeContent,
        time: entry.noticeTime,
        isRead: entry.readed === 1,
      }
    : { title: entry.title, content: entry.content, time: entry.pushTime, isRead: entry.isRead === 1 }

/** Opens what a message is about, if anything. */
export function openSubject({ page, prjId: prId, prjType }: MessageSubject) {
  if (page) return openPushedPage({ payload: page })
  if (prId) return open(prjType === 2 ? '/pages/industrial/parent' : '/pages/subItem/parent', { prId })
}

/** Marks a message or a notice as read, and has it shown so. */
export function useReading(reload: () => Promise<unknown>) {
  const reading = useAction(
    (entry: Entry) => {
      const method = 'readed' in entry ? 'api/Inform/ReadMessage' : 'api/Inform/ReadNotice'
      return $http.post({ method, data: { messageIdList: [entry.id] } })
    },
    { reload, isRepeatable: true },
  )
  return { run: (entry: Entry) => toShown(entry).isRead || reading.run(entry) }
}
