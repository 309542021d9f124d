/*
 * Registers the home page as a tab, loaded on demand.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/home/home', title: '%home.taber%', tab: true, component: () => import('./HomePage.vue') },
] satisfies PageRoute[]
