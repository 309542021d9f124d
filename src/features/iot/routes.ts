import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subItem/pjt_facility/index',
    title: '智控区域',
  },
  {
    path: '/pages/subItem/pjt_facility/setInstall',
    title: '添加区域',
  },
  {
    path: '/pages/subItem/pjt_facility/binding_facility',
    title: '设备管理',
  },
  {
    path: '/pages/subItem/pjt_facility/showFacility',
    title: '全部设备',
  },
  {
    path: '/pages/subhead/temHumidity/parent',
    title: '智控区域',
  },
  {
    path: '/pages/subhead/temHumidity/list',
    title: '数据列表',
    titleBar: true,
  },
  {
    path: '/pages/subhead/temHumidity/webView',
    title: '摄像头',
  },
] satisfies PageRoute[]
