import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/materialSet/materiaList',
    title: '工业材料',
  },
  {
    path: '/pages/subhead/materialSet/materialDetails',
    title: '材料详情',
  },
  {
    path: '/pages/subhead/materialSet/pjt-material',
    title: '相关案例',
  },
  {
    path: '/pages/industrial/materials',
    title: '材料清单',
    component: () => import('./MaterialPickerPage.vue'),
  },
] satisfies PageRoute[]
