/*
 * Ties the paths of the project pages to their titles and components. Each component sits behind a
 * function with a dynamic import, so its module is requested when that function is called and not
 * when this table is read. Several components serve two paths, so a change to one of them shows in
 * both places.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * `satisfies` checks each entry against `PageRoute` but keeps the narrower inferred type of the
 * array for whoever imports it.
 */
export default [
  {
    path: '/pages/project/project',
    title: '%project.taber%',
    component: () => import('./ProjectListPage.vue'),
  },
  {
    path: '/pages/subItem/approval',
    title: '立项',
    // Setting up and changing a project share this component; the entry for `modify` differs in
    // path and title alone.
    component: () => import('./form/ProjectFormPage.vue'),
  },
  {
    path: '/pages/subItem/modify',
    title: '基本信息修改',
    component: () => import('./form/ProjectFormPage.vue'),
  },
  {
    path: '/pages/subItem/parent',
    title: '%setup.detailed%',
    // `urDetails` below leads to the same component under a fixed title.
    component: () => import('./ProjectPage.vue'),
  },
  {
    path: '/pages/subItem/urDetails',
    title: '项目详情',
    component: () => import('./ProjectPage.vue'),
  },
  {
    path: '/pages/subItem/truction',
    title: '施工记录',
    component: () => import('./progress/ConstructionRecordPage.vue'),
  },
  {
    path: '/pages/subItem/schedule',
    title: '进度详情',
    // `schedule` and `set` agree in title and component, so only the path tells them apart.
    component: () => import('./progress/SchedulePage.vue'),
  },
  {
    path: '/pages/subItem/set',
    title: '进度详情',
    component: () => import('./progress/SchedulePage.vue'),
  },
  {
    path: '/pages/subItem/pjtcause',
    title: '请选择暂停原因',
    component: () => import('./StatusReasonPage.vue'),
  },
  {
    path: '/pages/subItem/urDisposition',
    title: '隐私设置',
    component: () => import('./PrivacyPage.vue'),
  },
  {
    path: '/pages/subItem/sublog',
    title: '项目日志',
    component: () => import('./LogPage.vue'),
  },
  {
    path: '/pages/subItem/urDemandCopy',
    title: '项目要求配置',
    component: () => import('./requirements/RequirementEditorPage.vue'),
  },
  {
    path: '/pages/subItem/requestList',
    title: '项目要求列表',
    component: () => import('./requirements/RequirementListPage.vue'),
  },
  {
    path: '/pages/subItem/urDemMaterials',
    title: '项目材料配置',
    component: () => import('./materials/MaterialEditorPage.vue'),
  },
  {
    path: '/pages/subItem/speciesList',
    title: '项目材料列表',
    component: () => import('./materials/MaterialListPage.vue'),
  },
  {
    path: '/pages/subItem/contacts',
    title: '通讯录',
    // The customer book lies in `shared/customers`, outside the folders of the single project
    // pages.
    component: () => import('./shared/customers/CustomerBookPage.vue'),
  },
  {
    path: '/pages/subItem/atlasImg',
    title: '项目图册',
    component: () => import('./album/AlbumPage.vue'),
  },
  {
    path: '/pages/subItem/annex',
    title: '项目附件',
    component: () => import('./documents/AttachmentListPage.vue'),
  },
  {
    path: '/pages/subItem/commPicture',
    title: '委托单图片',
    // Shows the papers of the order, whereas `annex` above has a list component of its own for
    // attachments.
    component: () => import('./documents/OrderPaperListPage.vue'),
  },
  {
    path: '/pages/subItem/file',
    title: '文件管理器',
    component: () => import('./documents/DocumentPickerPage.vue'),
  },
  {
    path: '/pages/subItem/webview',
    title: '查看附件',
    titleBar: true,
    component: () => import('./documents/AttachmentPage.vue'),
  },
  {
    path: '/pages/subItem/position',
    title: '打卡地点',
    component: () => import('./ClockPlaceListPage.vue'),
  },
  {
    path: '/pages/subItem/baiduWeb',
    title: '',
    titleBar: true,
    // The title is empty here although `titleBar` is set.
    component: () => import('./ClockMapPage.vue'),
  },
  {
    path: '/pages/subItem/files',
    title: '设备档案',
    component: () => import('./equipment/EquipmentPickerPage.vue'),
  },
  {
    path: '/pages/subItem/device',
    title: '设备型号',
    component: () => import('./equipment/DeviceModelListPage.vue'),
  },
] satisfies PageRoute[]
