import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/login/login', title: '%login.taber%', component: () => import('./LoginPage.vue') },
  {
    path: '/pages/submy/perfect',
    title: '%perfect.taber%',
    component: () => import('./RegistrationPage.vue'),
  },
] satisfies PageRoute[]
