import type { PushPayload } from '@/core/records'

/** The project that a message is about; empty without one. */
export interface MessageProject {
  prjId?: string
  /** 2 an epoxy project, else an ordinary one. */
  prjType?: 1 | 2
}

/** What a tap on a message opens: a page of its own, such as a push notice names, or else the project. */
export interface MessageSubject extends MessageProject {
  page?: PushPayload
}

/** The messages of one kind about one project, as the newest of them and a count. */
export interface MessageCategory extends MessageProject {
  /** 1 work reports, 2 work news, 3 new projects, 4 system notices. */
  type: number
  title: string
  /** Empty when the messages are about no project. */
  prjName: string
  /** The project's code; absent when the messages are about none. */
  bussinessID?: string
  content: string
  pushTime: string
  /** Unread messages. */
  count: number
}

export interface MessageItem extends MessageSubject {
  id: string
  noticeTitle: string
  noticeContent: string
  noticeTime: string
  readed: 0 | 1
}

/** A message from the company or the platform to everybody. */
export interface NoticeItem extends MessageSubject {
  id: string
  title: string
  content: string
  pushTime: string
  isRead: 0 | 1
}

/** A plan that waits for the user. */
export interface AgendaItem {
  id: string
  prjInfoId: string
  prjCode: string
  prjName: string
  planCode: string
  /** The company that does the work. */
  serviceSeller: string
  createTime: string
  /** 0 not decided yet, 1 to be signed for, 2 to be confirmed. */
  interactivityType: 0 | 1 | 2
  /** 0 to do, 1 done. */
  status: 0 | 1
}
