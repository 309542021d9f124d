/** The messages of one kind about one project, as the newest of them and a count. */
export interface MessageCategory {
  /** 1 work reports, 2 work news, 3 new projects, 4 system notices. */
  type: number
  title: string
  /** Empty when the messages are about no project. */
  prjName: string
  prjId: string
  /** The project's code. */
  bussinessID: string
  content: string
  pushTime: string
  /** Unread messages. */
  count: number
}

export interface MessageItem {
  id: string
  noticeTitle: string
  noticeContent: string
  noticeTime: string
  readed: 0 | 1
  /** Empty without a project. */
  prjId: string
}

/** A message from the company or the platform to everybody. */
export interface NoticeItem {
  id: string
  title: string
  content: string
  pushTime: string
  isRead: 0 | 1
  /** Empty without a project. */
  prjId: string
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
