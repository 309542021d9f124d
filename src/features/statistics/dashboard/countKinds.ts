/** What a tab counts. */
export interface CountKind {
  method: string
  /** The one or two figures: their total, their column in the table, and what they are called beside the chart. */
  figures: { total: string; column: string; legend?: string }[]
}

export const countKinds = {
  projects: {
    method: 'api/Project/PrjStatistics',
    figures: [
      { total: '立项的项目总数', column: '立项数', legend: '立项' },
      { total: '交付的项目总数', column: '交付数', legend: '交付' },
    ],
  },
  orders: {
    method: 'api/WorkOrder/PrjWorkStatistics',
    figures: [
      { total: '执行的工单总数', column: '执行工单数', legend: '正常执行' },
      { total: '退回的工单总数', column: '退回工单数', legend: '退回' },
    ],
  },
  photos: {
    method: 'api/Project/PrjStatisticsImg',
    figures: [{ total: '上传的照片总数', column: '拍照数量' }],
  },
} satisfies Record<string, CountKind>
