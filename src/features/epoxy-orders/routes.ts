import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/industrial/dispatch',
    title: '派工单列表',
  },
  {
    path: '/pages/industrial/detail',
    title: '派工单详情',
  },
  {
    path: '/pages/industrial/addgroup',
    title: '派工单详情',
  },
  {
    path: '/pages/industrial/worker',
    title: '派工单联系人',
  },
  {
    path: '/pages/industrial/position',
    title: '打卡地点',
  },
  {
    path: '/pages/industrial/baiduWeb',
    title: '',
    titleBar: true,
    component: () => import('./ClockMapPage.vue'),
  },
  {
    path: '/pages/industrial/industry',
    title: '环氧工单',
  },
  {
    path: '/pages/industrial/industryHistory',
    title: '环氧工单',
  },
  {
    path: '/pages/industrial/work/epoxyWork',
    title: '环氧工单详情',
  },
  {
    path: '/pages/industrial/work/clockdetail',
    title: '打卡统计',
  },
  {
    path: '/pages/industrial/work/personDetail',
    title: '打卡统计',
  },
] satisfies PageRoute[]
