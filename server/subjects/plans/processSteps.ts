import type { ProcessStep } from '@/features/plans/records'

const names = [
  '停机隔离',
  '拆卸',
  '清洗检查',
  '底座灌注',
  '叶轮修复',
  '轴承更换',
  '打磨补焊',
  '喷砂除锈',
  '防腐涂装',
  '装配',
  '吊装',
  '试运行',
]

/** By this id the app knows the step whose name the user types. */
const freeText = '89C5C98A-296A-47BA-A006-415F704389C3'

export const processSteps: ProcessStep[] = [
  ...names.map((name, index) => ({ id: `step${index + 1}`, seqNo: index + 1, name })),
  { id: freeText, seqNo: names.length + 1, name: '其他' },
]
