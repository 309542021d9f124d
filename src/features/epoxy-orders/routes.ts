/*
 * Maps page paths under `/pages/industrial` to the components that show them. Each component sits
 * behind an import function, so loading this table loads no page; that happens when the function
 * is called.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * `satisfies` checks the entries against `PageRoute` without widening the type of the exported
 * array.
 */
export default [
  {
    path: '/pages/industrial/dispatch',
    title: '派工单列表',
    component: () => import('./dispatch/DispatchOrderListPage.vue'),
  },
  {
    path: '/pages/industrial/detail',
    title: '派工单详情',
    component: () => import('./dispatch/DispatchOrderPage.vue'),
  },
  {
    path: '/pages/industrial/addgroup',
    title: '派工单详情',
    component: () => import('./dispatch/DispatchOrderFormPage.vue'),
  },
  {
    path: '/pages/industrial/worker',
    title: '派工单联系人',
    // This page belongs to `epoxy-projects`, so a change made there for projects also reaches the
    // contacts of dispatch orders.
    component: () => import('@/features/epoxy-projects/shared/ContactListPage.vue'),
  },
  {
    path: '/pages/industrial/position',
    title: '打卡地点',
    component: () => import('./clock/ClockPlaceListPage.vue'),
  },
  {
    path: '/pages/industrial/baiduWeb',
    title: '',
    titleBar: true,
    component: () => import('./clock/ClockMapPage.vue'),
  },
  {
    path: '/pages/industrial/industry',
    title: '环氧工单',
    component: () => import('./my-orders/MyOrderListPage.vue'),
  },
  {
    path: '/pages/industrial/industryHistory',
    title: '环氧工单',
    component: () => import('./my-orders/MyOrderHistoryPage.vue'),
  },
  {
    path: '/pages/industrial/work/epoxyWork',
    title: '环氧工单详情',
    component: () => import('./work-day/WorkDayPage.vue'),
  },
  {
    path: '/pages/industrial/work/clockdetail',
    title: '打卡统计',
    component: () => import('./clock/OrderLogPage.vue'),
  },
  {
    path: '/pages/industrial/work/personDetail',
    title: '打卡统计',
    component: () => import('./clock/ProjectLogPage.vue'),
  },
] satisfies PageRoute[]
