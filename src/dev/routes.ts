import type { PageRoute } from '@/phone/pages'

/** Pages for developing and for the browser tests; the app's own build leaves them out. */
export default [
  { path: '/dev/stack', title: '页面栈', component: () => import('./StackPage.vue') },
  { path: '/dev/form', title: '表单', component: () => import('./FormPage.vue') },
  { path: '/dev/record', title: '一条记录', component: () => import('./RecordPage.vue') },
  { path: '/dev/inputs', title: '输入控件', component: () => import('./InputsPage.vue') },
  { path: '/dev/fields', title: '字段与状态', component: () => import('./FieldsPage.vue') },
  { path: '/dev/popups', title: '弹出层', component: () => import('./PopupsPage.vue') },
  { path: '/dev/people', title: '选择人员', component: () => import('./PeoplePage.vue') },
  { path: '/dev/lists', title: '列表与布局', component: () => import('./ListsPage.vue') },
  { path: '/dev/screen', title: '搜索与筛选', component: () => import('./ScreenPage.vue') },
  { path: '/dev/phone', title: '手机功能', component: () => import('./PhonePage.vue') },
  { path: '/dev/photos', title: '照片', component: () => import('./PhotosPage.vue') },
  { path: '/dev/preview', title: '预览', component: () => import('./PreviewPage.vue') },
  { path: '/dev/web', title: '网页', component: () => import('./WebPagesPage.vue') },
] satisfies PageRoute[]
