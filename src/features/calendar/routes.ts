/*
 * Maps the paths of the calendar to titles and to loaders, whose dynamic imports fetch a page's
 * code only when they are called.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/workCalendar/index',
    title: '工匠日历',
    component: () => import('./CalendarPage.vue'),
  },
  {
    path: '/pages/workCalendar/detail',
    title: '工匠日历',
    component: () => import('./task/TaskPage.vue'),
  },
  {
    path: '/pages/workCalendar/inputBox',
    title: '详情描述',
    component: () => import('./task/LongTextPage.vue'),
  },
  {
    path: '/pages/workCalendar/recipient',
    title: '参与人',
    // openPeople builds this path and the executor one from its `path` argument, after it has put
    // the list into openedPeople; a path renamed here has to change there too.
    component: () => import('./people/PeopleListPage.vue'),
  },
  {
    path: '/pages/workCalendar/executor',
    title: '执行人详情',
    component: () => import('./people/ReaderListPage.vue'),
  },
  {
    path: '/pages/workCalendar/contacts',
    title: '联系人',
    component: () => import('./people/PeoplePickerPage.vue'),
  },
  {
    path: '/pages/workCalendar/project',
    title: '项目选择',
    component: () => import('./ProjectPickerPage.vue'),
  },
  {
    path: '/pages/workCalendar/timeAxis',
    title: '项目时间轴',
    component: () => import('./axis/TimeAxisPage.vue'),
  },
] satisfies PageRoute[]
