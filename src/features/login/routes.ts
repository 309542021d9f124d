import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/login/login', title: '%login.taber%', component: () => import('./LoginPage.vue') },
] satisfies PageRoute[]
