import type { ScreenGroup } from '@/components/screen'

const options = (names: string) => names.split(' ').map((name, key) => ({ name, key }))
const codes = (names: string) => options(names).map(({ name, key }) => ({ name, key: String(key) }))

export const orderFilters = (): ScreenGroup[] => [
  {
    name: '工单状态',
    key: 'workStatus',
    show: false,
    list: options('工单退回 未开始 未打卡 正在执行 执行完成 关闭工单'),
  },
  {
    name: '工单时间',
    key: 'workTime',
    show: true,
    list: codes('今天 后一周 后一月 后一年 前一周 前一月 前一年'),
  },
]

/** Their keys count from 1. */
export const orderSorts = [
  '项目创建时间升序',
  '项目创建时间降序',
  '工单创建时间升序',
  '工单创建时间降序',
  '计划开始时间升序',
  '计划开始时间降序',
  '计划结束时间升序',
  '计划结束时间降序',
].map((name, index) => ({ name, key: String(index + 1) }))
