import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/industrial/atlasImg',
    title: '环氧图册',
  },
  {
    path: '/pages/industrial/annex',
    title: '环氧项目附件',
  },
  {
    path: '/pages/industrial/secondLevel',
    title: '编辑封面',
  },
  {
    path: '/pages/industrial/work/departure',
    title: '出发检查',
  },
  {
    path: '/pages/industrial/work/applytion',
    title: '工艺信息',
  },
  {
    path: '/pages/industrial/work/hardness',
    title: '硬度数据（船舶环氧）',
  },
  {
    path: '/pages/industrial/work/irrigate',
    title: '硬度数据（液灌环氧）',
  },
  {
    path: '/pages/industrial/work/report',
    title: '环氧施工报告',
  },
  {
    path: '/pages/industrial/work/initiate',
    title: '签收联系人',
  },
] satisfies PageRoute[]
