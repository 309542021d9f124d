import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/contact/contact', title: '通讯录', tab: true },
  { path: '/pages/extend/contact/addtact', title: '添加联系人' },
  { path: '/pages/extend/contact/personnel', title: '添加联系人' },
  { path: '/pages/extend/contact/details', title: '详细信息' },
  { path: '/pages/extend/contact/processes', title: '选择行业类型' },
  { path: '/pages/extend/contact/grouping', title: '从我的分组中选择' },
  { path: '/pages/subItem/my_group/index', title: '我的分组' },
  { path: '/pages/subItem/my_group/edit', title: '添加组员' },
  { path: '/pages/subItem/my_group/add', title: '选择组员' },
  { path: '/pages/subItem/my_group/client', title: '我的客户' },
  { path: '/pages/subItem/my_group/select_contacts', title: '选择通讯录人员' },
] satisfies PageRoute[]
