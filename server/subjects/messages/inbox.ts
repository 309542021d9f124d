/*
 * Lists, marks as read and deletes the messages and notices of a user. Both sorts live in one
 * table and differ by noticeCategory alone. The calls that list or clear in bulk start from
 * newestFirst, which picks the user's rows and joins the projects they may see; the calls that
 * name ids go through owned instead. Marking as read changes the stored rows in place.
 */
import type { PageResult } from '@/core/records'
import type { MessageItem, MessageProject, NoticeItem } from '@/features/messages/records'
import { latestBy } from '../../core/dates'
import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import { Refusal, ReplyWith, paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { epoxyProjectsOf, projectsOf } from '../projects/rights'
import { kinds } from './tables'
import type { Message } from './tables'

/**
 * A noticeCategory that is missing or 0 selects every kind. Only a text in prjCode filters, so
 * leaving it out works like null.
 */
interface Group {
  noticeCategory?: number
  /** The code of the project that the messages are about: empty for those about none, null for all. */
  prjCode?: string | null
}

/** The messages and notices of a user, one by one. */
export const inbox: Calls = ({ on, store }) => {
  /** The messages that are no notices: all, or those of a kind and a project. */
  const messagesOf = (user: User, { noticeCategory, prjCode }: Group = {}) =>
    newestFirst(store, user).filter(
      ({ message, project }) =>
        message.noticeCategory !== kinds.notices &&
        (!noticeCategory || message.noticeCategory === Number(noticeCategory)) &&
        (typeof prjCode !== 'string' || (project?.prjCode ?? '') === prjCode),
    )

  const noticesOf = (user: User) =>
    newestFirst(store, user).filter(({ message }) => message.noticeCategory === kinds.notices)

  // The search comes before the paging, so that pages and totals count only the rows that match.
  const pageOf = (rows: Entry[], query: PageQuery) =>
    paged(
      rows.filter(({ message }) => hasText([message.noticeTitle, message.noticeContent], query.searchValue)),
      query,
    )

  on<PageQuery & Group>('POST api/Inform/GetMessageList', ({ body, user }): PageResult<MessageItem> => {
    const page = pageOf(messagesOf(user, body), body)
    // A message has a prjId of its own. markOf is spread last to replace it: where the user may
    // not see the project, prjId becomes undefined and the app gets no link to it.
    return { ...page, items: page.items.map(({ message, project }) => ({ ...message, ...markOf(project) })) }
  })

  on<PageQuery>('POST api/Inform/GetNoticeList', ({ body, user }): PageResult<NoticeItem> => {
    const page = pageOf(noticesOf(user), body)
    return {
      ...page,
      items: page.items.map(({ message, project }) => ({
        id: message.id,
        title: message.noticeTitle,
        content: message.noticeContent,
        pushTime: message.noticeTime,
        isRead: message.readed,
        ...markOf(project),
      })),
    }
  })

  // One handler serves both paths, since messages and notices are rows of the same table.
  for (const path of ['ReadMessage', 'ReadNotice'])
    on<{ messageIdList: string[] }>(`POST api/Inform/${path}`, ({ body, user }) => {
      for (const message of owned(store, user, body.messageIdList)) message.readed = 1
    })

  on('POST api/Inform/ReadNoticeAll', ({ user }) => {
    for (const { message } of noticesOf(user)) message.readed = 1
  })

  on<Group>('POST api/Message/ReadMessageAll', ({ body, user }) => {
    for (const { message } of messagesOf(user, body)) message.readed = 1
  })

  // owned checks the whole list before the first removal, so one foreign id leaves all the
  // messages in place.
  on<{ messageIdList: string[] }>('POST api/Inform/DeleteMessage', ({ body, user }) => {
    for (const { id } of owned(store, user, body.messageIdList)) store.messages.remove(id)
  })

  on('POST api/Message/DeleteMessageAll', ({ user }) => {
    // Called without a group, messagesOf gives every kind except notices, which therefore stay.
    for (const { message } of messagesOf(user)) store.messages.remove(message.id)
    return new ReplyWith({ code: 204 }, undefined)
  })
}

interface Entry {
  message: Message
  /** The project behind it, as long as it exists and the user may see it. */
  project?: Required<MessageProject> & { prjCode: string; prjName: string }
}

const markOf = ({ prjId, prjType }: MessageProject = {}): MessageProject => ({ prjId, prjType })

/** What a user finds in the message centre while at work for the present company. */
export function newestFirst(store: Store, user: User): Entry[] {
  const projects = new Map<string, Entry['project']>()
  // Projects of both sorts go into one map by id, and prjType tells them apart afterwards: 1 for
  // those from projectsOf, 2 for those from epoxyProjectsOf.
  for (const { prjInfoId: prjId, prjCode, prjName } of projectsOf(store, user))
    projects.set(prjId, { prjId, prjType: 1, prjCode, prjName })
  for (const { id: prjId, prjCode, prjName } of epoxyProjectsOf(store, user))
    projects.set(prjId, { prjId, prjType: 2, prjCode, prjName })
  // A message without a corpId shows in whichever company the user is working for. The sort is
  // stable, so reversing first decides ties: of two messages with the same noticeTime, the one
  // added later comes first.
  return store.messages
    .list(({ userId, corpId }) => userId === user.id && (!corpId || corpId === user.corpId))
    .toReversed()
    .toSorted(latestBy('noticeTime'))
    .map((message) => ({ message, project: projects.get(message.prjId) }))
}

/**
 * Gives all the messages or none: a single one of another user refuses the call. A missing list
 * counts as empty.
 */
function owned(store: Store, { id: userId }: User, ids: string[] = []) {
  const messages = ids.map((id) => store.messages.get(id))
  if (messages.some((message) => message.userId !== userId)) throw new Refusal('记录不存在或已被删除')
  return messages
}
