/*
 * Lists the pages for messages, notices and the agenda, with components that load on demand. A
 * list and its detail page can share a title, so paths are what tells them apart.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/messageSet/messageCenter',
    title: '消息中心',
    component: () => import('./MessageCenterPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/public_page',
    title: '消息详情',
    component: () => import('./CategoryPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/searchCenter',
    title: '搜索',
    component: () => import('./SearchPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/signforList',
    title: '待办',
    // The entries to do, of which `loadAgenda` fetches 10 per page.
    component: () => import('./agenda/AgendaListPage.vue'),
  },
  {
    path: '/pages/subhead/backlog_webView',
    title: '方案签收',
    component: () => import('./agenda/PlanSignPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/messageList',
    title: '消息',
    component: () => import('./MessageListPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/messageDetails',
    title: '消息',
    // Titled like the list of messages above.
    component: () => import('./MessagePage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/noticeList',
    title: '公告',
    component: () => import('./NoticeListPage.vue'),
  },
  {
    path: '/pages/subhead/messageSet/noticeDetail',
    title: '公告',
    // Titled like the list of notices above.
    component: () => import('./NoticePage.vue'),
  },
] satisfies PageRoute[]
