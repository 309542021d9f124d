import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/messageSet/messageCenter',
    title: '消息中心',
  },
  {
    path: '/pages/subhead/messageSet/public_page',
    title: '消息详情',
  },
  {
    path: '/pages/subhead/messageSet/searchCenter',
    title: '搜索',
  },
  {
    path: '/pages/subhead/messageSet/signforList',
    title: '待办',
  },
  {
    path: '/pages/subhead/backlog_webView',
    title: '方案签收',
  },
  {
    path: '/pages/subhead/messageSet/messageList',
    title: '消息',
  },
  {
    path: '/pages/subhead/messageSet/messageDetails',
    title: '消息',
  },
  {
    path: '/pages/subhead/messageSet/noticeList',
    title: '公告',
  },
  {
    path: '/pages/subhead/messageSet/noticeDetail',
    title: '公告',
  },
] satisfies PageRoute[]
