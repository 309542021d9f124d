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
