import type { PageRoute } from '@/phone/pages'

/** Pages for developing and for the browser tests; the app's own build leaves them out. */
export default [
  { path: '/dev/stack', title: '页面栈', component: () => import('./StackPage.vue') },
  { path: '/dev/inputs', title: '输入控件', component: () => import('./InputsPage.vue') },
  { path: '/dev/frame', title: '页面框架', component: () => import('./FramePage.vue') },
] satisfies PageRoute[]
