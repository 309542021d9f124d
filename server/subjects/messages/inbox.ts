import type { PageResult } from '@/core/records'
import type { MessageItem, NoticeItem } from '@/features/messages/records'
import { latestBy } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, ReplyWith, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { noticeKind } from './tables'
import type { Message } from './tables'

interface Group {
  noticeCategory?: number
  /** The code of the project that the messages are about. */
  prjCode?: string | null
}

/** The messages and notices of a user, one by one. */
export const inbox: Calls = ({ on, store }) => {
  const found = (rows: Message[], { searchValue }: PageQuery) =>
    rows.filter(({ noticeTitle, noticeContent }) => hasText([noticeTitle, noticeContent], searchValue))

  const idOf = (prjCode?: string | null) => (prjCode ? store.projects.find({ prjCode })?.prjInfoId : '')

  on<PageQuery & Group>('POST api/Inform/GetMessageList', ({ body, user }): PageResult<MessageItem> => {
    const { noticeCategory, prjCode } = body
    const prjId = idOf(prjCode)
    const messages = newestFirst(store, user).filter((row) =>
      noticeCategory
        ? row.noticeCategory === Number(noticeCategory) && row.prjId === prjId
        : row.noticeCategory !== noticeKind,
    )
    return paged(found(messages, body), body)
  })

  on<PageQuery>('POST api/Inform/GetNoticeList', ({ body, user }): PageResult<NoticeItem> => {
    const rows = newestFirst(store, user).filter(({ noticeCategory }) => noticeCategory === noticeKind)
    const page = paged(found(rows, body), body)
    return {
      ...page,
      items: page.items.map(({ id, noticeTitle, noticeContent, noticeTime, readed, prjId }) => ({
        id,
        title: noticeTitle,
        content: noticeContent,
        pushTime: noticeTime,
        isRead: readed,
        prjId,
      })),
    }
  })

  for (const path of ['ReadMessage', 'ReadNotice'])
    on<{ messageIdList: string[] }>(`POST api/Inform/${path}`, ({ body, user }) => {
      for (const message of owned(store, user, body.messageIdList)) message.readed = 1
    })

  on('POST api/Inform/ReadNoticeAll', ({ user }) => {
    for (const notice of newestFirst(store, user)) if (notice.noticeCategory === noticeKind) notice.readed = 1
  })

  /** Without a project it takes all of the kind. */
  on<Group>('POST api/Message/ReadMessageAll', ({ body, user }) => {
    const { noticeCategory, prjCode } = body
    const prjId = idOf(prjCode)
    for (const message of newestFirst(store, user))
      if (message.noticeCategory === Number(noticeCategory) && (!prjCode || message.prjId === prjId))
        message.readed = 1
  })

  on<{ messageIdList: string[] }>('POST api/Inform/DeleteMessage', ({ body, user }) => {
    for (const { id } of owned(store, user, body.messageIdList)) store.messages.remove(id)
  })

  on('POST api/Message/DeleteMessageAll', ({ user }) => {
    for (const { id, noticeCategory } of newestFirst(store, user))
      if (noticeCategory !== noticeKind) store.messages.remove(id)
    return new ReplyWith({ code: 204 }, undefined)
  })
}

export const newestFirst = (store: Store, { id: userId, corpId }: User) =>
  store.messages.list({ userId, corpId }).toSorted(latestBy('noticeTime'))

function owned(store: Store, { id: userId }: User, ids: string[] = []) {
  const messages = ids.map((id) => store.messages.get(id))
  if (messages.some((message) => message.userId !== userId)) throw new Refusal('记录不存在或已被删除')
  return messages
}
