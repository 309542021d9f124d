/*
 * Ties the paths of the contact, group and company picker pages to their titles and to the
 * functions that load them. Each import() stands inside a function, so reading this table loads
 * none of the pages; a page's code is asked for when its function is called. Three of the paths
 * lead to the same company picker component and differ by their entries in companyPickers.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * "satisfies" checks the entries against PageRoute without widening the type of the table to it.
 */
export default [
  {
    path: '/pages/contact/contact',
    title: '通讯录',
    tab: true,
    component: () => import('./ContactListPage.vue'),
  },
  {
    path: '/pages/extend/contact/addtact',
    title: '添加联系人',
    component: () => import('./PhoneContactListPage.vue'),
  },
  {
    path: '/pages/extend/contact/personnel',
    title: '添加联系人',
    component: () => import('./ContactFormPage.vue'),
  },
  { path: '/pages/extend/contact/details', title: '详细信息', component: () => import('./ContactPage.vue') },
  {
    path: '/pages/extend/contact/processes',
    title: '选择行业类型',
    component: () => import('./IndustryPickerPage.vue'),
  },
  {
    path: '/pages/extend/contact/grouping',
    title: '从我的分组中选择',
    component: () => import('./groups/GroupPickerPage.vue'),
  },
  {
    path: '/pages/subItem/my_group/index',
    title: '我的分组',
    component: () => import('./groups/GroupListPage.vue'),
  },
  {
    path: '/pages/subItem/my_group/edit',
    title: '添加组员',
    component: () => import('./groups/MemberListPage.vue'),
  },
  {
    path: '/pages/subItem/my_group/add',
    title: '选择组员',
    component: () => import('./groups/MemberPickerPage.vue'),
  },
  {
    path: '/pages/subItem/my_group/client',
    title: '我的客户',
    component: () => import('./ClientListPage.vue'),
  },
  {
    path: '/pages/subItem/my_group/select_contacts',
    title: '选择通讯录人员',
    component: () => import('./picker/ContactPickerPage.vue'),
  },
  {
    path: '/pages/subItem/checkCompany',
    title: '单位选择',
    // This path and the next two are also the keys of companyPickers, where the request, the name
    // field and the titles are set. Change a path in both places, or the lookup by route finds
    // nothing.
    component: () => import('./CompanyPickerPage.vue'),
  },
  {
    path: '/pages/subItem/companyUserList',
    title: '单位选择',
    // Same component as above, but under this path companyPickers names another request, and the
    // company's name is read from corpName instead of companyName.
    component: () => import('./CompanyPickerPage.vue'),
  },
  {
    path: '/pages/subItem/tianYanCha',
    title: '单位选择',
    // Its companyPickers entry has no titles and sets steps to 2, since another picker lies
    // between this page and the form.
    component: () => import('./CompanyPickerPage.vue'),
  },
] satisfies PageRoute[]
