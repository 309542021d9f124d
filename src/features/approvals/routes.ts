/*
 * Lists the approval pages by path and title; each component is a dynamic import, so the code of a
 * page is fetched only when its loader is called.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/extend/approve',
    title: '发起申请',
    component: () => import('./home/ApprovalHomePage.vue'),
  },
  {
    path: '/pages/extend/apply',
    title: '新申请',
    component: () => import('./ApplicationFormPage.vue'),
  },
  {
    path: '/pages/extend/detail',
    title: '申请详情',
    component: () => import('./application/ApplicationPage.vue'),
  },
  {
    path: '/pages/extend/embellish',
    title: '选择项目列表',
    component: () => import('./ProjectPickerPage.vue'),
  },
] satisfies PageRoute[]
