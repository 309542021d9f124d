/*
 * Lists the pages for factory entry and area rental, each with its path, title and component. The
 * components are imported by functions, so a page's code is fetched only when its route asks for
 * it. Other code opens pages by these paths as plain strings, so a changed path has to be changed
 * there too.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/suborder/reservation/list',
    title: '进厂预约',
    titleBar: true,
    component: () => import('./EntryPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/litFactory',
    title: '进厂预约',
    titleBar: true,
    component: () => import('./entry/ReservationListPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/people',
    title: '进厂预约',
    titleBar: true,
    component: () => import('./entry/PeopleFormPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/peopleNew',
    title: '人员预约',
    titleBar: true,
    // The same component as for the path above; only path and title differ.
    component: () => import('./entry/PeopleFormPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/goods',
    title: '货车进厂申请',
    titleBar: true,
    component: () => import('./entry/GoodsFormPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/applyDetails',
    title: '进厂凭证',
    titleBar: true,
    component: () => import('./entry/PassPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/index',
    title: '货车进厂预约',
    titleBar: true,
    component: () => import('./entry/TruckListPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/emission',
    title: '选择工厂',
    // One page for three choices: `useBookingPickers` opens it with type 1 for a factory, 2 for an
    // emission standard and 3 for an area, whatever path and title say.
    component: () => import('./pickers/ChoicePickerPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/listings',
    title: '选择项目列表',
    titleBar: true,
    // `pickProject` in `useBookingPickers` opens this path.
    component: () => import('./pickers/ProjectPickerPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/region/list',
    title: '场地租用',
    titleBar: true,
    component: () => import('./areas/RentListPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/region/details',
    title: '租用详情',
    titleBar: true,
    component: () => import('./areas/RentPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/region/apply',
    title: '场地租用',
    component: () => import('./areas/RentFormPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/region/scheduling',
    title: '场地租用排班表',
    titleBar: true,
    component: () => import('./areas/SchedulePage.vue'),
  },
] satisfies PageRoute[]
