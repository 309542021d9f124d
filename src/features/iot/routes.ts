/*
 * Lists the pages for areas, their devices, monitoring and equipment for rent, each as a path with
 * a title and a component. The components are imported by functions, so a page's code loads when
 * its function is called, not with this list. `satisfies` checks the entries against `PageRoute`
 * without widening their types.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subItem/pjt_facility/index',
    title: '智控区域',
    component: () => import('./areas/AreaListPage.vue'),
  },
  {
    path: '/pages/subItem/pjt_facility/setInstall',
    title: '添加区域',
    component: () => import('./areas/AreaFormPage.vue'),
  },
  {
    path: '/pages/subItem/pjt_facility/binding_facility',
    title: '设备管理',
    component: () => import('./devices/AreaDevicesPage.vue'),
  },
  {
    path: '/pages/subItem/pjt_facility/showFacility',
    title: '全部设备',
    component: () => import('./devices/DeviceStockPage.vue'),
  },
  {
    path: '/pages/subhead/temHumidity/parent',
    title: '智控区域',
    // Has the same title as the list of areas; the path tells them apart.
    component: () => import('./monitoring/MonitoringPage.vue'),
  },
  {
    path: '/pages/subhead/temHumidity/list',
    title: '数据列表',
    titleBar: true,
    component: () => import('./monitoring/DataListPage.vue'),
  },
  {
    path: '/pages/subhead/temHumidity/webView',
    title: '摄像头',
    component: () => import('./monitoring/CameraPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/device/list',
    title: '设备租用',
    titleBar: true,
    component: () => import('./equipment/EquipmentRentListPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/device/scan',
    title: '扫码',
    // The codes that `equipmentOf` reads have the form "id=12&type=3".
    component: () => import('./equipment/ScanPage.vue'),
  },
  {
    path: '/pages/suborder/reservation/device/deviceDetails',
    title: '设备详情',
    titleBar: true,
    component: () => import('./equipment/EquipmentPage.vue'),
  },
] satisfies PageRoute[]
