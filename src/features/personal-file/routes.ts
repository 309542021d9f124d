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
    component: () => import('./profile/ProfilePage.vue'),
  },
  { path: '/pages/submy/education', title: '%user.resume%', component: list },
  { path: '/pages/submy/addtion', title: '%education.experience%', component: form },
  { path: '/pages/submy/worknote', title: '%user.jobresume%', component: list },
  { path: '/pages/submy/addnote', title: '%user.jobresume%', component: form },
  { path: '/pages/submy/resume', title: '%user.experience%', component: list },
  { path: '/pages/submy/skill', title: '%user.skills%', component: list },
  { path: '/pages/submy/addskill', title: '%user.skills%', component: form },
  { path: '/pages/submy/relation', title: '%user.relations%', component: list },
  { path: '/pages/submy/insure', title: '%user.insure%', component: list },
  { path: '/pages/submy/addinsure', title: '%user.insure%', component: form },
  { path: '/pages/submy/examination', title: '体检记录', component: list },
  {
    path: '/pages/submy/addExamination',
    title: '添加体检记录',
    component: () => import('./form/MedicalReportPage.vue'),
  },
  { path: '/pages/submy/address', title: '%user.common%', component: list },
  { path: '/pages/submy/appendCommon', title: '添加常用地址', component: form },
  { path: '/pages/submy/contact', title: '%user.contact%', component: list },
  { path: '/pages/submy/emergent', title: '%user.contact%', component: form },
  { path: '/pages/submy/account', title: '%user.account%', component: list },
  { path: '/pages/submy/bankcard', title: '%bankcard.taber%', component: form },
] satisfies PageRoute[]
