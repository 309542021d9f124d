/*
 * Ties the paths of the statistics pages to their titles and components. Each component sits
 * behind a dynamic import, so a page's code is requested when its function is called and not when
 * this list is read.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/data_statistic',
    title: '数据统计',
    component: () => import('./dashboard/StatisticsPage.vue'),
  },
  {
    path: '/pages/subhead/epoxyBazaar/epoxy_barIndex',
    title: '环氧市场份额',
    component: () => import('./epoxy-market/EpoxyMarketPage.vue'),
  },
  {
    path: '/pages/subhead/epoxyBazaar/epoy_particulars',
    title: '环氧市场份额',
    component: () => import('./epoxy-market/DosagePage.vue'),
  },
  {
    path: '/pages/extend/panel',
    title: '人员看板',
    component: () => import('./StaffBoardPage.vue'),
  },
  {
    path: '/pages/subhead/login',
    title: '组件示例',
    component: () => import('./SamplesPage.vue'),
  },
] satisfies PageRoute[]
