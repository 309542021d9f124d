import type { AgendaItem, MessageItem, MessageProject } from '@/features/messages/records'
import { Table } from '../../core/table'

export const tables = () => ({
  messages: new Table<Message>(),
  agenda: new Table<AgendaEntry>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface Message extends Omit<MessageItem, keyof MessageProject> {
  userId: string
  /** Only while the user works for this company is it shown; empty: always. */
  corpId: string
  /** The project that it is about, of either kind; empty without one. */
  prjId: string
  /** One of `kinds`. */
  noticeCategory: number
}

/** The app has a picture for each of the first four. */
export const kinds = { reports: 1, news: 2, projects: 3, notices: 4, approvals: 5, money: 6, companies: 7 }

/** What is known of the project is looked up. */
export interface AgendaEntry extends Omit<AgendaItem, 'prjCode' | 'prjName' | 'serviceSeller'> {
  userId: string
  corpId: string
}
