import type { AgendaItem, MessageItem } from '@/features/messages/records'
import { Table } from '../../core/table'

export const tables = () => ({
  messages: new Table<Message>(),
  agenda: new Table<AgendaEntry>(),
})

export interface Message extends MessageItem {
  userId: string
  /** The company in which it concerns the user. */
  corpId: string
  /** 1 work reports, 2 work news, 3 new projects, 4 system notices. */
  noticeCategory: number
}

/** The messages of this kind are shown as notices. */
export const noticeKind = 4

/** What is known of the project is looked up. */
export interface AgendaEntry extends Omit<AgendaItem, 'prjCode' | 'prjName' | 'serviceSeller'> {
  userId: string
  corpId: string
}
