import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/industrial/epoxyList',
    title: '环氧列表',
  },
  {
    path: '/pages/industrial/epoxyHistory',
    title: '环氧历史项目',
  },
  {
    path: '/pages/industrial/epoxyShares',
    title: '环氧市场份额',
  },
  {
    path: '/pages/industrial/parent',
    title: '环氧详情',
  },
  {
    path: '/pages/industrial/boats',
    title: '立项',
  },
  {
    path: '/pages/industrial/editBoats',
    title: '基本信息修改',
  },
  {
    path: '/pages/industrial/contract',
    title: '合同选择',
  },
  {
    path: '/pages/industrial/brand',
    title: '环氧品牌选择',
  },
  {
    path: '/pages/industrial/build',
    title: '备注',
  },
  {
    path: '/pages/industrial/epoxyPerson',
    title: '业主方联系人',
  },
  {
    path: '/pages/industrial/editPerson',
    title: '业主方联系人',
  },
] satisfies PageRoute[]
