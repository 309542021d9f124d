/*
 * Ties the recruitment paths to their titles and to components that are imported on demand,
 * grouped by folder into lists, publishing and signing up.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/identity',
    title: '身份选择',
    titleBar: true,
    component: () => import('./lists/RoleChoicePage.vue'),
  },
  {
    path: '/pages/subhead/recruit',
    title: '我要招工',
    titleBar: true,
    component: () => import('./lists/OwnPostListPage.vue'),
  },
  {
    path: '/pages/subhead/recruitInDetail',
    title: '我要招工',
    titleBar: true,
    // `openProjectPost` leads here both for an existing post and for a new one, and tells them
    // apart by `codeNum` 9 or 8.
    component: () => import('./publishing/ProjectPostPage.vue'),
  },
  {
    path: '/pages/subhead/certificate',
    title: '持证要求',
    component: () => import('./publishing/CertificatePickerPage.vue'),
  },
  {
    path: '/pages/subhead/application',
    title: '我要报名',
    titleBar: true,
    component: () => import('./lists/PostListPage.vue'),
  },
  {
    path: '/pages/subhead/signUp',
    title: '我要报名',
    titleBar: true,
    component: () => import('./signUp/SignUpPage.vue'),
  },
] satisfies PageRoute[]
