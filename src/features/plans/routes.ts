/*
 * Lists the pages for plans and their tasks as one table of path, title and component. Each
 * component is a function around a dynamic `import()`, so the page's module is requested only when
 * that function is called. Titles are either literal text or a name between percent signs, such as
 * `%setup.taber%`. Paths don't mirror the folders: `/pages/suborder/repair` opens
 * `data-entry/DataEntryPage.vue`, so look a page up here by its whole path.
 */
import type { PageRoute } from '@/phone/pages'

/**
 * `satisfies` at the end checks every entry against `PageRoute` and still keeps the array's own
 * inferred type, so an entry of the wrong shape fails to compile here.
 */
export default [
  { path: '/pages/subItem/urConstructionPlan', title: '施工计划', component: () => import('./PlanPage.vue') },
  { path: '/pages/suborder/setup', title: '%setup.taber%', component: () => import('./desk/DeskPage.vue') },
  {
    path: '/pages/suborder/addsetup',
    title: '%addsetup.taber%',
    component: () => import('./task/TaskPage.vue'),
  },
  {
    path: '/pages/suborder/dispose',
    title: '%dispose.taber%',
    component: () => import('./task/TaskFormPage.vue'),
  },
  {
    path: '/pages/suborder/planning',
    title: '%planning.taber%',
    component: () => import('./progress/ProgressPage.vue'),
  },
  {
    path: '/pages/suborder/selection',
    title: '%personnel.taber%',
    // Not the page of `/pages/suborder/plain/selection`, which opens `ExecutorPickerPage.vue`; the
    // `plain` segment alone tells the two paths apart.
    component: () => import('./executors/PersonPickerPage.vue'),
  },
  {
    path: '/pages/suborder/plain/processes',
    title: '选择工序任务',
    component: () => import('./task/StepPickerPage.vue'),
  },
  {
    path: '/pages/suborder/plain/dismantling',
    title: '执行人员列表',
    component: () => import('./executors/ExecutorsPage.vue'),
  },
  {
    path: '/pages/suborder/plain/selection',
    title: '新增执行人员',
    component: () => import('./executors/ExecutorPickerPage.vue'),
  },
  {
    path: '/pages/suborder/plain/work_list',
    title: '工作要求列表',
    component: () => import('./requirements/WorkRequirementsPage.vue'),
  },
  {
    path: '/pages/suborder/plain/work_add',
    title: '新增工作要求',
    component: () => import('./requirements/WorkRequirementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/work_edit',
    title: '修改工作要求',
    // Adding and editing share one form: `work_add` imports the same file, so a change to the form
    // reaches both paths.
    component: () => import('./requirements/WorkRequirementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/work_import',
    title: '项目要求',
    component: () => import('./requirements/ProjectRequirementsPage.vue'),
  },
  {
    path: '/pages/suborder/plain/photograph_list',
    title: '拍照要求列表',
    component: () => import('./requirements/PhotoRequirementsPage.vue'),
  },
  {
    path: '/pages/suborder/plain/photograph_add',
    title: '新增拍照要求',
    component: () => import('./requirements/PhotoRequirementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/photograph_edit',
    title: '修改拍照要求',
    // Shares its form with `photograph_add`; the two entries differ in path and title alone.
    component: () => import('./requirements/PhotoRequirementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/detection',
    title: '检测/测量要求',
    component: () => import('./measurements/MeasurementsPage.vue'),
  },
  {
    path: '/pages/suborder/plain/detection_add',
    title: '新增检测/测量要求',
    component: () => import('./measurements/MeasurementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/detection_edit',
    title: '修改检测/测量要求',
    // Shares its form with `detection_add`, as the other two kinds of requirement do with theirs.
    component: () => import('./measurements/MeasurementFormPage.vue'),
  },
  {
    path: '/pages/suborder/plain/detection_template',
    title: '数据采集模版',
    component: () => import('./measurements/MeasurementTemplatesPage.vue'),
  },
  {
    path: '/pages/suborder/plain/detection_template_details',
    title: '数据采集模版详情',
    component: () => import('./measurements/TemplateItemPage.vue'),
  },
  {
    path: '/pages/suborder/processing/index',
    title: '待处理部件',
    component: () => import('./parts/PartsPage.vue'),
  },
  {
    path: '/pages/suborder/processing/text',
    title: '待处理部件',
    // Has the same title as the list at `processing/index`, so a title doesn't identify a page;
    // the path does.
    component: () => import('./parts/PartFormPage.vue'),
  },
  {
    path: '/pages/suborder/processing/leading',
    title: 'BOM单',
    component: () => import('./parts/BomPickerPage.vue'),
  },
  {
    path: '/pages/suborder/gather',
    title: '%gather.taber%',
    component: () => import('./measurements/GatherGroupPage.vue'),
  },
  {
    path: '/pages/suborder/tamgather',
    title: '%tamgather.taber%',
    // Separate from `detection_template`, which opens `MeasurementTemplatesPage.vue`.
    component: () => import('./measurements/GatherTemplatesPage.vue'),
  },
  {
    path: '/pages/suborder/repair',
    title: '%repair.taber%',
    component: () => import('./data-entry/DataEntryPage.vue'),
  },
  {
    path: '/pages/suborder/templan',
    title: '工序模板选择',
    component: () => import('./templates/PlanTemplatesPage.vue'),
  },
  {
    path: '/pages/suborder/plain/production',
    title: '工序模板详情',
    component: () => import('./templates/TemplateTaskPage.vue'),
  },
  {
    path: '/pages/suborder/plain/templan',
    title: '%templan.taber%',
    // `/pages/suborder/templan`, without `plain`, opens `PlanTemplatesPage.vue` instead; a link
    // has to carry the right one of the two.
    component: () => import('./templates/ProjectTemplatesPage.vue'),
  },
  {
    path: '/pages/suborder/plain/enterprise',
    title: '数据采集模板',
    component: () => import('./templates/CompanyTaskPage.vue'),
  },
  {
    path: '/pages/suborder/programme',
    title: '%prog.taber%',
    component: () => import('./documents/ReportPage.vue'),
  },
  {
    path: '/pages/suborder/construction',
    title: '%prog.report%',
    component: () => import('./documents/SchemePage.vue'),
  },
] satisfies PageRoute[]
