import { chosenKeys } from '@/components/screen'
import type { ScreenGroup, SortOption } from '@/components/screen'
import { presetDateRange } from '@/core/dates'

const options = (names: string) => names.split(' ').map((name, key) => ({ name, key }))
const codes = (names: string) => options(names).map(({ name, key }) => ({ name, key: String(key) }))

const filters = (): ScreenGroup[] => [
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

/** What the user looks for among the orders of a project. */
export interface OrderQuery {
  searchValue: string
  groups: ScreenGroup[]
  /** Missing until the user has confirmed a choice, which may be none. */
  sort?: SortOption['key']
}

export const newOrderQuery = (): OrderQuery => ({ searchValue: '', groups: filters() })

/** The same as the server asks for it. */
export function sentQuery({ searchValue, groups, sort = '6' }: OrderQuery) {
  const [period] = chosenKeys(groups, 'workTime')
  const [searchBeginTime, searchEndTime] = period === undefined ? ['', ''] : presetDateRange(period)
  return {
    searchValue,
    workStatus: chosenKeys(groups, 'workStatus'),
    searchBeginTime,
    searchEndTime,
    workSort: sort,
  }
}
