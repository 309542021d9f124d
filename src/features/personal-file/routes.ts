import type { PageRoute } from '@/phone/pages'

export default [
  { path: '/pages/submy/personal', title: '%user.personal%' },
  { path: '/pages/submy/basic', title: '%user.basic%' },
  { path: '/pages/submy/education', title: '%user.person%' },
  { path: '/pages/submy/addtion', title: '%education.experience%' },
  { path: '/pages/submy/worknote', title: '%user.jobresume%' },
  { path: '/pages/submy/addnote', title: '%user.jobresume%' },
  { path: '/pages/submy/resume', title: '%user.experience%' },
  { path: '/pages/submy/skill', title: '%user.skills%' },
  { path: '/pages/submy/addskill', title: '%user.skills%' },
  { path: '/pages/submy/relation', title: '%user.relations%' },
  { path: '/pages/submy/insure', title: '%user.insure%' },
  { path: '/pages/submy/addinsure', title: '%user.insure%' },
  { path: '/pages/submy/examination', title: '体检记录' },
  { path: '/pages/submy/addExamination', title: '添加体检记录' },
  { path: '/pages/submy/address', title: '%user.common%' },
  { path: '/pages/submy/appendCommon', title: '添加常用地址' },
  { path: '/pages/submy/contact', title: '%user.contact%' },
  { path: '/pages/submy/emergent', title: '%user.contact%' },
  { path: '/pages/submy/account', title: '%user.account%' },
  { path: '/pages/submy/bankcard', title: '%bankcard.taber%' },
] satisfies PageRoute[]
