import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/workCalendar/index', title: '工匠日历', component: () => import('./CalendarPage.vue') },
  { path: '/pages/workCalendar/detail', title: '工匠日历' },
  { path: '/pages/workCalendar/inputBox', title: '详情描述' },
  { path: '/pages/workCalendar/recipient', title: '参与人' },
  { path: '/pages/workCalendar/executor', title: '执行人详情' },
  { path: '/pages/workCalendar/contacts', title: '联系人' },
  { path: '/pages/workCalendar/project', title: '项目选择' },
  { path: '/pages/workCalendar/timeAxis', title: '项目时间轴' },
] satisfies PageRoute[]
