/*
 * Lists the account's pages for withdrawals and statements as path, title and component. The
 * components are imported by functions, so nothing of a page loads before its function is called.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/submy/withdrawal',
    title: '%user.withdrawal%',
    component: () => import('./withdrawals/WithdrawalPage.vue'),
  },
  {
    path: '/pages/submy/water',
    title: '%approval.receipt%',
    component: () => import('./withdrawals/ReceiptPage.vue'),
  },
  {
    path: '/pages/submy/approval',
    title: '%approval.taber%',
    component: () => import('./withdrawals/WithdrawalListPage.vue'),
  },
  {
    path: '/pages/submy/flowing',
    title: '账户明细',
    // `StatementPage.vue`, its filter and its entry page are separate entries, each with an import
    // of its own.
    component: () => import('./statement/StatementPage.vue'),
  },
  {
    path: '/pages/submy/flowMore',
    title: '查询明细',
    component: () => import('./statement/StatementFilterPage.vue'),
  },
  {
    path: '/pages/submy/flowDetail',
    title: '明细详情',
    component: () => import('./statement/EntryPage.vue'),
  },
] satisfies PageRoute[]
