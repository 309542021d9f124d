/*
 * Lists the account pages, each with its path, its title and a function that imports its
 * component. The import runs only when that function is called, so a page's code needn't be loaded
 * together with this list. `satisfies` checks each entry against `PageRoute`, so an unknown
 * property is a type error here.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * Shared by the next two entries: one component serves both paths, which differ only in path and
 * title. A change to that page therefore shows under both.
 */
const companyChoice = () => import('./companies/CompanyChoicePage.vue')

export default [
  { path: '/pages/submy/company', title: '%perfect.taber%', component: companyChoice },
  { path: '/pages/submy/userchoose_company', title: '选择您要申请加入的企业', component: companyChoice },
  {
    path: '/pages/submy/user_chnageCorpName',
    title: '企业切换',
    component: () => import('./companies/CompanySwitchPage.vue'),
  },
  {
    path: '/pages/submy/firmUser',
    title: '我的申请',
    component: () => import('./companies/MyJoinsPage.vue'),
  },
  {
    path: '/pages/submy/firmPass',
    title: '申请审批',
    component: () => import('./companies/JoinDecisionsPage.vue'),
  },
  {
    path: '/pages/extend/corp',
    title: '切换企业',
    component: () => import('./companies/AdminCompanyPickerPage.vue'),
  },
  {
    path: '/pages/livextend/face',
    title: '人脸识别',
    titleBar: true,
    // `titleBar` is set here and for the signature form, the terms and the feedback; the other
    // entries leave it undefined.
    component: () => import('./FacePage.vue'),
  },
  {
    path: '/pages/livextend/index',
    title: '',
    // The one entry whose title is empty.
    component: () => import('./PlaceholderPage.vue'),
  },
  {
    path: '/pages/submy/signature_image',
    title: '手写签名',
    component: () => import('./signature/SignaturePage.vue'),
  },
  {
    path: '/pages/submy/personage_signature',
    title: '个人签名',
    titleBar: true,
    component: () => import('./signature/SignatureFormPage.vue'),
  },
  {
    path: '/pages/submy/promotion/promotion',
    title: 'APP推广',
    component: () => import('./invitations/InvitationPage.vue'),
  },
  {
    path: '/pages/submy/promotion/record',
    title: '我的推广记录',
    component: () => import('./invitations/InvitedUserListPage.vue'),
  },
  {
    path: '/pages/submy/aboutus',
    title: '%aboutus.taber%',
    component: () => import('./about/AboutPage.vue'),
  },
  {
    path: '/pages/submy/userment',
    title: '%userment.taber%',
    titleBar: true,
    component: () => import('./about/TermsPage.vue'),
  },
  {
    path: '/pages/submy/feedback',
    title: '问题反馈',
    titleBar: true,
    component: () => import('./about/FeedbackPage.vue'),
  },
  {
    path: '/pages/submy/update',
    title: '%update.taber%',
    component: () => import('./updates/UpdatePage.vue'),
  },
  {
    path: '/pages/subhead/interpage',
    title: 'APP下载',
    component: () => import('./updates/DownloadPage.vue'),
  },
] satisfies PageRoute[]
