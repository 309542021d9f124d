import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/submy/withdrawal',
    title: '%user.withdrawal%',
  },
  {
    path: '/pages/submy/water',
    title: '%approval.receipt%',
  },
  {
    path: '/pages/submy/approval',
    title: '%approval.taber%',
  },
  {
    path: '/pages/submy/flowing',
    title: '%user.flow%',
  },
  {
    path: '/pages/submy/flowMore',
    title: '查询明细',
  },
  {
    path: '/pages/submy/flowDetail',
    title: '明细详情',
  },
] satisfies PageRoute[]
