/*
 * Maps the paths of eleven pages to their titles and components. Every component sits behind a
 * function that calls `import()`, so a page's code is fetched only when that function runs, not
 * when this list is read. Titles are either plain text or a name between percent signs. The
 * closing `satisfies` checks the entries against `PageRoute` without widening the type of the
 * export.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subItem/config/config',
    title: '%share.taber%',
    component: () => import('./groups/TeamPage.vue'),
  },
  {
    path: '/pages/subItem/config/salary',
    title: '计薪设置',
    component: () => import('./pay/PaySettingsPage.vue'),
  },
  {
    path: '/pages/subItem/config/personnel',
    title: '编辑计薪',
    component: () => import('./pay/PayModelPage.vue'),
  },
  {
    path: '/pages/subItem/config/detail',
    title: '计薪详情',
    component: () => import('./pay/PayDetailPage.vue'),
  },
  {
    path: '/pages/subItem/supervision',
    title: '项目经理转让',
    component: () => import('./members/ManagerTransferPage.vue'),
  },
  {
    path: '/pages/subItem/share',
    title: '%share.taber%',
    // The title is the same as that of `/pages/subItem/config/config`, so only the path tells the
    // two entries apart.
    component: () => import('./members/MemberListPage.vue'),
  },
  {
    path: '/pages/suborder/personnel',
    title: '%personnel.taber%',
    component: () => import('./members/StaffPickerPage.vue'),
  },
  {
    path: '/pages/suborder/authority',
    title: '%authority.taber%',
    component: () => import('./members/NewMemberPage.vue'),
  },
  {
    path: '/pages/suborder/counterpoise',
    title: '%share.taberpoise%',
    component: () => import('./members/MemberPayPage.vue'),
  },
  {
    path: '/pages/suborder/compare',
    title: '%share.compare%',
    component: () => import('./members/ProfitSharePage.vue'),
  },
  {
    path: '/pages/suborder/work/agree',
    title: '项目协议及计薪方式确认',
    component: () => import('./pay/PayConsentPage.vue'),
  },
] satisfies PageRoute[]
