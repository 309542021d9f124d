/*
 * Lists the pages of after-sales service: the projects, their visits and payments, and the form
 * for a visit. Each component is imported only when its function is called.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/aftersale',
    title: '%aftersale.taber%',
    component: () => import('./list/AfterSaleListPage.vue'),
  },
  {
    path: '/pages/subhead/detailsale',
    title: '%detailsale.visitrecords%',
    component: () => import('./visits/VisitListPage.vue'),
  },
  {
    path: '/pages/subhead/detailcircle',
    title: '%detailcircle.taber%',
    component: () => import('./payments/PaymentListPage.vue'),
  },
  {
    path: '/pages/subhead/AddVisit',
    title: '添加回访',
    component: () => import('./visits/VisitFormPage.vue'),
  },
] satisfies PageRoute[]
