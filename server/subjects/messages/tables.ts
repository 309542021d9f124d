import type { MessageItem } from '@/features/messages/records'
import { Table } from '../../core/table'

export const tables = () => ({
  messages: new Table<Message>(),
})

export interface Message extends MessageItem {
  userId: string
  /** The company in which it concerns the user. */
  corpId: string
  /** 1 work reports, 2 work news, 3 new projects, 4 system notices. */
  noticeCategory: number
}
