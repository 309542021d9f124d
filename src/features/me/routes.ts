/*
 * Lists the user's own page, marked as a tab and loaded on demand.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/user/user', title: '%user.taber%', tab: true, component: () => import('./UserPage.vue') },
] satisfies PageRoute[]
