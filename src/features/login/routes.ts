/*
 * Lists the pages for logging in, registration, binding and the password, with components that
 * load on demand. Their titles are names between per cent signs, where other route lists have
 * plain texts.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/login/login', title: '%login.taber%', component: () => import('./LoginPage.vue') },
  {
    path: '/pages/submy/perfect',
    title: '%perfect.taber%',
    component: () => import('./RegistrationPage.vue'),
  },
  {
    path: '/pages/submy/wechat',
    title: '%user.bindwechat%',
    component: () => import('./BindingPage.vue'),
  },
  { path: '/pages/submy/word', title: '%word.taber%', component: () => import('./PasswordPage.vue') },
] satisfies PageRoute[]
