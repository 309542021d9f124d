import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/aftersale',
    title: '%aftersale.taber%',
  },
  {
    path: '/pages/subhead/detailsale',
    title: '%detailsale.taber%',
  },
  {
    path: '/pages/subhead/detailcircle',
    title: '%detailcircle.taber%',
  },
  {
    path: '/pages/subhead/AddVisit',
    title: '添加回访',
  },
] satisfies PageRoute[]
