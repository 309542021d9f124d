import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/suborder/reservation/list',
    title: '进厂预约',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/litFactory',
    title: '进厂预约',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/people',
    title: '进厂预约',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/peopleNew',
    title: '人员预约',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/goods',
    title: '货车进厂申请',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/applyDetails',
    title: '申请',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/index',
    title: '货车进厂预约',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/emission',
    title: '选择工厂',
  },
  {
    path: '/pages/suborder/reservation/listings',
    title: '选择项目列表',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/region/list',
    title: '场地租用',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/region/details',
    title: '租用详情',
    titleBar: true,
  },
  {
    path: '/pages/suborder/reservation/region/apply',
    title: '场地租用',
  },
  {
    path: '/pages/suborder/reservation/region/scheduling',
    title: '场地租用排班表',
    titleBar: true,
  },
] satisfies PageRoute[]
