/*
 * Ties the paths of the settlement, budget and cost pages to their titles and to the functions
 * that load them. The pages are imported inside those functions, so that reading the table loads
 * none of them.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * The paths are plain strings that the compiler can't match with their callers: whatever opens a
 * page has to use the same spelling, as in "othereEpenses".
 */
export default [
  {
    path: '/pages/subItem/settleAccount',
    title: '项目结算',
    component: () => import('./settlement/SettlementView.vue'),
  },
  {
    path: '/pages/subItem/summary',
    title: '%summary.taber%',
    // Between the percent signs stands a key and no wording, in the same dotted form as the keys
    // given to $t; other titles here are literal text.
    component: () => import('./settlement/SummaryPage.vue'),
  },
  {
    path: '/pages/subItem/settlement',
    title: '%settlement.budget%',
    component: () => import('./budget/BudgetPage.vue'),
  },
  {
    path: '/pages/subItem/sharedetail',
    title: '%share.sharedetail%',
    component: () => import('./settlement/ShareDetailPage.vue'),
  },
  {
    path: '/pages/subItem/dataTicket',
    title: '开票',
    component: () => import('./settlement/PaymentListPage.vue'),
  },
  {
    path: '/pages/subItem/urAccept',
    title: '回款',
    component: () => import('./settlement/ReceiptPage.vue'),
  },
  { path: '/pages/subItem/urCost', title: '预计成本记录', component: () => import('./CostListPage.vue') },
  {
    path: '/pages/subItem/addEditCost',
    title: '预计人工成本记录',
    component: () => import('./forms/LabourCostPage.vue'),
  },
  {
    path: '/pages/subItem/addEditMaterials',
    title: '预计材料费用',
    component: () => import('./forms/MaterialCostPage.vue'),
  },
  {
    path: '/pages/subItem/otherCost',
    title: '其他预计成本',
    // The list of other costs; the form for a single one has its own path below.
    component: () => import('./OtherCostListPage.vue'),
  },
  {
    path: '/pages/subItem/othereEpenses',
    title: '添加其他预计成本',
    component: () => import('./forms/OtherCostPage.vue'),
  },
] satisfies PageRoute[]
