/*
 * Declares the pages for work reports: their addresses, their titles and how to load them. Each
 * `component` is a function with a dynamic import, so a page's code is requested only when that
 * function is called. The list is joined with those of the other features in
 * `src/features/routes.ts`.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * Addresses must be unique across all features, and those written in the source must match a
 * declared one; `src/features/routes.test.ts` checks both.
 */
export default [
  {
    path: '/pages/workReport/index',
    title: '工作汇报',
    component: () => import('./HubPage.vue'),
  },
  {
    path: '/pages/workReport/workReport/index',
    title: '工作汇报',
    component: () => import('./day/ReportPage.vue'),
  },
  {
    path: '/pages/workReport/workReport/editing',
    title: '工作汇报',
    component: () => import('./entry/EntryFormPage.vue'),
  },
  {
    path: '/pages/workReport/workReport/detail',
    title: '工作汇报',
    component: () => import('./entry/EntryPage.vue'),
  },
  {
    path: '/pages/workReport/list',
    title: '评汇报',
    component: () => import('./review/ReviewListPage.vue'),
  },
  {
    path: '/pages/workReport/ranking',
    title: '汇报统计',
    component: () => import('./review/RankingPage.vue'),
  },
  {
    path: '/pages/workReport/projectReport',
    title: '项目汇报',
    component: () => import('./review/ProjectReportPage.vue'),
  },
  {
    path: '/pages/workReport/project',
    title: '项目选择',
    component: () => import('./entry/ProjectPickerPage.vue'),
  },
  {
    path: '/pages/workReport/contacts',
    title: '人员选择',
    // This page belongs to the projects feature, so a change to it there shows here, too.
    component: () => import('@/features/projects/shared/customers/CustomerBookPage.vue'),
  },
  {
    path: '/pages/workReport/userInfo',
    title: '客户信息',
    component: () => import('./entry/CustomerPage.vue'),
  },
  {
    path: '/pages/workReport/webview',
    title: '查看附件',
    component: () => import('./entry/WebViewPage.vue'),
  },
] satisfies PageRoute[]
