/*
 * Ties the paths of the sign-off, signer, report and measurement pages to their titles and to
 * functions that import the page when they are called, so that reading the table loads none of
 * them.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/inspection/inspection_launchpjt',
    title: '发起签收',
    component: () => import('./SignOffPage.vue'),
  },
  {
    path: '/pages/subhead/inspection/inspection_signer',
    title: '签收联系人',
    component: () => import('./SignerPage.vue'),
  },
  {
    path: '/pages/subhead/inspection/inspection_view',
    title: '数据报告',
    component: () => import('./DetectionReportPage.vue'),
  },
  {
    path: '/pages/subhead/inspection/inspection_record',
    title: '检测/测量项列表',
    component: () => import('./MeasurementListPage.vue'),
  },
] satisfies PageRoute[]
