import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/workReport/index',
    title: '工作汇报',
  },
  {
    path: '/pages/workReport/workReport/index',
    title: '工作汇报',
  },
  {
    path: '/pages/workReport/workReport/editing',
    title: '工作汇报',
  },
  {
    path: '/pages/workReport/workReport/detail',
    title: '工作汇报',
  },
  {
    path: '/pages/workReport/list',
    title: '评汇报',
  },
  {
    path: '/pages/workReport/ranking',
    title: '汇报统计',
  },
  {
    path: '/pages/workReport/projectReport',
    title: '项目汇报',
  },
  {
    path: '/pages/workReport/project',
    title: '项目选择',
  },
  {
    path: '/pages/workReport/contacts',
    title: '人员选择',
  },
  {
    path: '/pages/workReport/userInfo',
    title: '客户信息',
  },
  {
    path: '/pages/workReport/webview',
    title: '查看附件',
  },
] satisfies PageRoute[]
