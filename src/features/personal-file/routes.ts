import type { PageRoute } from '@/phone/pages'

const list = () => import('./list/RecordListPage.vue')
const form = () => import('./form/RecordFormPage.vue')

export default [
  {
    path: '/pages/submy/personal',
    title: '%user.personal%',
    component: () => import('./PersonalFilePage.vue'),
  },
  {
    path: '/pages/submy/basic',
    title: '%user.basic%',
  },
  { path: '/pages/submy/education', title: '%user.resume%', component: list },
  { path: '/pages/submy/addtion', title: '%education.experience%', component: form },
  { path: '/pages/submy/worknote', title: '%user.jobresume%', component: list },
  { path: '/pages/submy/addnote', title: '%user.jobresume%', component: form },
  { path: '/pages/submy/resume', title: '%user.experience%', component: list },
  {
    path: '/pages/submy/skill',
    title: '%user.skills%',
  },
  {
    path: '/pages/submy/addskill',
    title: '%user.skills%',
  },
  { path: '/pages/submy/relation', title: '%user.relations%', component: list },
  {
    path: '/pages/submy/insure',
    title: '%user.insure%',
  },
  {
    path: '/pages/submy/addinsure',
    title: '%user.insure%',
  },
  {
    path: '/pages/submy/examination',
    title: '体检记录',
  },
  {
    path: '/pages/submy/addExamination',
    title: '添加体检记录',
  },
  { path: '/pages/submy/address', title: '%user.common%', component: list },
  { path: '/pages/submy/appendCommon', title: '添加常用地址', component: form },
  { path: '/pages/submy/contact', title: '%user.contact%', component: list },
  { path: '/pages/submy/emergent', title: '%user.contact%', component: form },
  { path: '/pages/submy/account', title: '%user.account%', component: list },
  { path: '/pages/submy/bankcard', title: '%bankcard.taber%', component: form },
] satisfies PageRoute[]
