/*
 * Maps the paths of the work order pages to titles and components, from the list down to clock
 * records, parts and measurements. Each component is imported by a function, so its code waits
 * until that function is called. The folders of the components don't follow the paths: clock
 * pages, for one, stand under both `suborder` and `subItem`.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/work/work',
    title: '%work.taber%',
    tab: true,
    // The only entry here that is marked as a tab.
    component: () => import('./WorkOrderListPage.vue'),
  },
  {
    path: '/pages/suborder/work/clockIn',
    title: '工单执行',
    component: () => import('./order/WorkOrderPage.vue'),
  },
  {
    path: '/pages/suborder/infoList',
    title: '打卡信息列表',
    component: () => import('./clock/ClockRecordListPage.vue'),
  },
  {
    path: '/pages/suborder/workDetail',
    title: '工作要求',
    component: () => import('./requirements/RequirementPage.vue'),
  },
  {
    path: '/pages/suborder/workDemand',
    title: '工作要求',
    // Shares its title with `workDetail` above, but is a page of its own with another component.
    component: () => import('./requirements/RequirementEntryPage.vue'),
  },
  {
    path: '/pages/suborder/workReturn',
    title: '请选择退回工单原因',
    component: () => import('./order/RefusalPage.vue'),
  },
  {
    path: '/pages/suborder/planImg',
    title: '%planImg.taber%',
    component: () => import('./PhotoListPage.vue'),
  },
  {
    path: '/pages/suborder/overhaul',
    title: '%overhaul.taber%',
    component: () => import('./measurements/MeasurementPage.vue'),
  },
  {
    path: '/pages/suborder/work/processing',
    title: '待处理部件列表',
    component: () => import('./parts/PartListPage.vue'),
  },
  {
    path: '/pages/suborder/work/proceesingDetails',
    title: '部件处理',
    component: () => import('./parts/PartPage.vue'),
  },
  {
    path: '/pages/subItem/planDetail',
    title: '工序执行记录',
    component: () => import('./ExecutionRecordPage.vue'),
  },
  {
    path: '/pages/subItem/clock',
    title: '%summary.clock%',
    component: () => import('./clock/ClockStatisticPage.vue'),
  },
  {
    path: '/pages/subItem/clockdetail',
    title: '%summary.clock%',
    // Has the title of `/pages/subItem/clock` too, so a change of that text shows on both pages.
    component: () => import('./clock/WorkerClockPage.vue'),
  },
] satisfies PageRoute[]
