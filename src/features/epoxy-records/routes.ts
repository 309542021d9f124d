/*
 * Maps the paths of the pages for an epoxy project's records to titles and components: photos and
 * attachments, checks and process values, hardness, report and receipt. Each module is requested
 * when its `component` function is called.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/industrial/atlasImg',
    title: '环氧图册',
    component: () => import('./photos/AlbumPage.vue'),
  },
  {
    path: '/pages/industrial/annex',
    title: '环氧项目附件',
    component: () => import('./photos/AttachmentListPage.vue'),
  },
  {
    path: '/pages/industrial/secondLevel',
    title: '编辑封面',
    component: () => import('./photos/CoverPage.vue'),
  },
  {
    path: '/pages/industrial/work/departure',
    title: '出发检查',
    component: () => import('./process/ChecklistPage.vue'),
  },
  {
    path: '/pages/industrial/work/applytion',
    title: '工艺信息',
    component: () => import('./process/ProcessPage.vue'),
  },
  {
    path: '/pages/industrial/work/hardness',
    title: '硬度数据（船舶环氧）',
    // Hardness has two pages, as the rows differ in shape: this one works with groups of rows, the
    // next with the rows of epoxy poured as a liquid.
    component: () => import('./hardness/HardnessPage.vue'),
  },
  {
    path: '/pages/industrial/work/irrigate',
    title: '硬度数据（液灌环氧）',
    component: () => import('./hardness/PouringPage.vue'),
  },
  {
    path: '/pages/industrial/work/report',
    title: '环氧施工报告',
    component: () => import('./report/ReportPage.vue'),
  },
  {
    path: '/pages/industrial/work/initiate',
    title: '签收联系人',
    component: () => import('./report/ReceiptPage.vue'),
  },
] satisfies PageRoute[]
