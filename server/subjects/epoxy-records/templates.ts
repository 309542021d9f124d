import type { ProcessInfo } from '@/features/epoxy-records/records'

type Step = Omit<ProcessInfo, 'id'>

/** What workers carry when they leave for an epoxy project. */
const checklist = [
  '身份证',
  '特种作业操作证',
  '安全帽和劳保鞋',
  '巴氏硬度计',
  '红外测温仪',
  '环氧搅拌器和围堰材料',
]

const values: [stepInfoName: string, dataType: number, more?: Partial<Step>][] = [
  ['环氧批号', 1, { isRequired: 1, reminder: '见包装桶标签', maxlength: 20 }],
  ['机座温度', 2, { isRequired: 1, reminder: '浇注前测量', dataUnit: '℃', maxlength: 6 }],
  ['垫块厚度', 3, { isRequired: 1, reminder: '取平均值', dataUnit: 'mm', maxlength: 6 }],
  ['现场天气', 4, { reminder: '请选择天气', typeCode: 'epoxy_weather' }],
  ['固化方式', 5, { isRequired: 1, typeCode: 'epoxy_curing' }],
  ['基面处理', 6, { typeCode: 'epoxy_surface' }],
  ['浇注照片', 7],
  ['浇注日期', 8, { isRequired: 1, reminder: '请选择日期' }],
]

/** The items of a new order: 1 to check before departure, 3 the values of the process. */
export const templates: Record<number, Step[]> = {
  1: checklist.map((stepInfoName, index) => ({
    tempStepCode: `CF${index + 1}`,
    stepInfoName,
    dataType: 1,
    isRequired: 1,
  })),
  3: values.map(([stepInfoName, dataType, more], index) => ({
    tempStepCode: `GY${index + 1}`,
    stepInfoName,
    dataType,
    isRequired: 0,
    ...more,
  })),
}

/** The places of a chock at which its hardness is measured. */
export const hardnessGroups = { 左侧垫块: 4, 右侧垫块: 4 }
