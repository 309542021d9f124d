import { imageTable } from '@/core/pictures'

/** The features that home leads to, in their order on the screen. */
export const tiles = [
  { text: '工程项目', picture: imageTable.maintenance, path: '/pages/project/project' },
  { text: '环氧项目', picture: imageTable.epoxyproject, path: '/pages/industrial/epoxyList' },
  { text: '数据统计', picture: imageTable.statistics, path: '/pages/subhead/data_statistic' },
  { text: '人员看板', picture: imageTable.taskKanban, path: '/pages/extend/panel' },
  { text: '环氧份额', picture: imageTable.epoxyfraction, path: '/pages/subhead/epoxyBazaar/epoxy_barIndex' },
  { text: '招工报名', picture: imageTable.recruitment, path: '/pages/subhead/identity' },
  { text: '工业材料', picture: imageTable.materialstrial, path: '/pages/subhead/materialSet/materiaList' },
  { text: '审批', picture: imageTable.examineApprove, path: '/pages/extend/approve' },
  { text: '工作汇报', picture: imageTable.reporting, path: '/pages/workReport/index' },
  { text: '学习考试', picture: imageTable.onlineexam, path: '/pages/exam/exam' },
]
