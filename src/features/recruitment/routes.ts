import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/subhead/identity',
    title: '身份选择',
    titleBar: true,
  },
  {
    path: '/pages/subhead/recruit',
    title: '我要招工',
    titleBar: true,
  },
  {
    path: '/pages/subhead/recruitInDetail',
    title: '我要招工',
    titleBar: true,
  },
  {
    path: '/pages/subhead/certificate',
    title: '持证要求',
  },
  {
    path: '/pages/subhead/application',
    title: '我要报名',
    titleBar: true,
  },
  {
    path: '/pages/subhead/signUp',
    title: '我要报名',
    titleBar: true,
  },
] satisfies PageRoute[]
