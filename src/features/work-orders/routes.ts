import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/work/work',
    title: '%work.taber%',
    tab: true,
    component: () => import('./WorkOrderListPage.vue'),
  },
  {
    path: '/pages/suborder/work/clockIn',
    title: '工单执行',
    component: () => import('./order/WorkOrderPage.vue'),
  },
  { path: '/pages/suborder/infoList', title: '打卡信息列表' },
  { path: '/pages/suborder/workDetail', title: '工作要求' },
  { path: '/pages/suborder/workDemand', title: '工作要求' },
  {
    path: '/pages/suborder/workReturn',
    title: '请选择退回工单原因',
    component: () => import('./WorkReturnPage.vue'),
  },
  { path: '/pages/suborder/planImg', title: '%planImg.taber%' },
  { path: '/pages/suborder/overhaul', title: '%overhaul.taber%' },
  { path: '/pages/suborder/work/processing', title: '待处理部件列表' },
  { path: '/pages/suborder/work/proceesingDetails', title: '部件处理' },
] satisfies PageRoute[]
