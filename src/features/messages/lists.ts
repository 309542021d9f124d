import { $http } from '@/core/http'
import type { PageResult } from '@/core/records'
import { $store } from '@/core/store'
import type { AgendaItem, MessageItem, NoticeItem } from './records'

interface Query {
  pageNo: number
  searchValue: string
}

export const loadNotices = (query: Query) =>
  $http.post<PageResult<NoticeItem>>({
    method: 'api/Inform/GetNoticeList',
    data: { ...query, pageSize: 10 },
  })

/** All messages, or those of one kind that are about the project with that code, or about none. */
export const loadMessages = (query: Query & { prjCode?: string; noticeCategory?: number }) =>
  $http.post<PageResult<MessageItem>>({
    method: 'api/Inform/GetMessageList',
    data: { ...query, pageSize: 10, companyName: $store.userInfo.corpName },
  })

export const loadAgenda = (query: Query) =>
  $http.post<PageResult<AgendaItem>>({
    method: 'api/Agenda/GetAgendaList',
    data: { ...query, pageSize: 10, companyName: $store.userInfo.corpName },
  })
