/*
 * Lists the pages of the material catalogue, with components that load on demand.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/materialSet/materiaList',
    title: '工业材料',
    component: () => import('./MaterialListPage.vue'),
  },
  {
    path: '/pages/subhead/materialSet/materialDetails',
    title: '材料详情',
    component: () => import('./MaterialPage.vue'),
  },
  {
    path: '/pages/subhead/materialSet/pjt-material',
    title: '相关案例',
    component: () => import('./MaterialCaseListPage.vue'),
  },
  {
    path: '/pages/industrial/materials',
    title: '材料清单',
    // This path is also a key of `Pickers`, by which the page's choice is typed as a `Material`;
    // the two must stay the same.
    component: () => import('./MaterialPickerPage.vue'),
  },
] satisfies PageRoute[]
