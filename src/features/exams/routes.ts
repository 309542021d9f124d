/*
 * Maps the paths of the exam pages to titles and components, from the hub through taking an exam
 * and its results to the learning library and the audit of questions. Each module is requested
 * when its `component` function is called. Paths and source folders are independent of each other,
 * so moving a component changes its import here but not its address.
 */
import type { PageRoute } from '@/phone/pages'

export default [
  {
    path: '/pages/exam/exam',
    title: '考试',
    component: () => import('./hub/ExamHubPage.vue'),
  },
  {
    path: '/pages/exam/examInfo',
    title: '考试说明',
    component: () => import('./taking/ExamInstructionsPage.vue'),
  },
  {
    path: '/pages/exam/startExam',
    title: '考试',
    // Has the same title as the hub, so a title doesn't identify a page; the path does.
    component: () => import('./taking/ExamPage.vue'),
  },
  {
    path: '/pages/exam/examResult',
    title: '考试结果',
    component: () => import('./taking/ExamResultPage.vue'),
  },
  {
    path: '/pages/exam/examRecords',
    title: '考试记录',
    component: () => import('./results/ExamRecordListPage.vue'),
  },
  {
    path: '/pages/exam/examDetail',
    title: '成绩',
    component: () => import('./results/ExamScorePage.vue'),
  },
  {
    path: '/pages/exam/ranking/ranking',
    title: '成绩排行榜',
    component: () => import('./results/RankingPage.vue'),
  },
  {
    path: '/pages/exam/ranking/historicalRanking',
    title: '历史排名',
    component: () => import('./results/RankingHistoryPage.vue'),
  },
  {
    path: '/pages/exam/learningLibrary/learningLibrary',
    title: '学习库',
    component: () => import('./library/LibraryPage.vue'),
  },
  {
    path: '/pages/exam/learningLibrary/answer',
    title: '答题学习',
    // Its path lies under `learningLibrary`, but the component comes from `answering`.
    component: () => import('./answering/AnswerPage.vue'),
  },
  {
    path: '/pages/exam/learningLibrary/knowledgePoint',
    title: '学习库',
    component: () => import('./library/KnowledgePointListPage.vue'),
  },
  {
    path: '/pages/exam/learningLibrary/knowledgePointDetail',
    title: '学习库',
    // Shares its title with the library and the list of points.
    component: () => import('./library/KnowledgePointPage.vue'),
  },
  {
    path: '/pages/exam/audit/audit',
    title: '题目审核',
    component: () => import('./audit/AuditListPage.vue'),
  },
  {
    path: '/pages/exam/audit/auditDetail',
    title: '题目详情',
    component: () => import('./audit/AuditPage.vue'),
  },
] satisfies PageRoute[]
