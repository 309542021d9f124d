/*
 * Maps the paths of the epoxy project pages to their titles and components. Each `component` is a
 * function around `import()`, so a page's module is requested when that function is called, not
 * when the table is read. Some paths share a component under different addresses. `satisfies`
 * checks the entries against `PageRoute` and still keeps their inferred type.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/industrial/epoxyList',
    title: '环氧项目',
    component: () => import('./list/ProjectListPage.vue'),
  },
  {
    path: '/pages/industrial/epoxyHistory',
    title: '环氧历史项目',
    component: () => import('./list/ProjectHistoryPage.vue'),
  },
  {
    path: '/pages/industrial/epoxyShares',
    title: '环氧市场份额',
    component: () => import('./MarketSharePage.vue'),
  },
  {
    path: '/pages/industrial/parent',
    title: '项目详情',
    component: () => import('./ProjectPage.vue'),
  },
  {
    path: '/pages/industrial/boats',
    title: '立项',
    component: () => import('./form/ProjectFormPage.vue'),
  },
  {
    path: '/pages/industrial/editBoats',
    title: '基本信息修改',
    // The same form as for `boats`, under another path and title.
    component: () => import('./form/ProjectFormPage.vue'),
  },
  {
    path: '/pages/industrial/contract',
    title: '合同选择',
    component: () => import('./form/ContractPickerPage.vue'),
  },
  {
    path: '/pages/industrial/brand',
    title: '环氧品牌选择',
    component: () => import('./form/BrandPickerPage.vue'),
  },
  {
    path: '/pages/industrial/build',
    title: '备注',
    component: () => import('./form/RemarkPage.vue'),
  },
  {
    path: '/pages/industrial/epoxyPerson',
    title: '业主方联系人',
    component: () => import('./shared/ContactListPage.vue'),
  },
  {
    path: '/pages/industrial/editPerson',
    title: '业主方联系人',
    // Path aside, this entry equals the one for `epoxyPerson`.
    component: () => import('./shared/ContactListPage.vue'),
  },
] satisfies PageRoute[]
