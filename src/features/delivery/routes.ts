import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/inspection/inspection_launchpjt',
    title: '发起签收',
  },
  {
    path: '/pages/subhead/inspection/inspection_signer',
    title: '签收联系人',
  },
  {
    path: '/pages/subhead/inspection/inspection_view',
    title: '数据报告',
  },
  {
    path: '/pages/subhead/inspection/inspection_record',
    title: '检测/测量项列表',
    component: () => import('./MeasurementListPage.vue'),
  },
] satisfies PageRoute[]
