/*
 * Turns what a reviewer picks on the filter screen into parts of the query for the list of
 * reports. The groups hold the options and what is chosen; `withTemplates` and `withoutPeriod`
 * return new groups instead of changing the old ones. `filtersOf` reads the choices from the
 * groups, while the sorting comes separately from `orderOf`.
 */
import { chosenKeys } from '@/components/screen'
import type { ScreenGroup } from '@/components/screen'
import { dayText, daysAgo } from '@/core/dates'
import type { ReportTemplate, ReviewQuery } from '../records'

export const newQuery = (): Omit<ReviewQuery, 'page'> => ({
  extra: '',
  size: 10,
  orderField: 'reportDate',
  desc: true,
  templateId: '',
  evaluated: '',
  startDate: '',
  endDate: '',
})

type Order = Pick<ReviewQuery, 'orderField' | 'desc'>

export const orders: (Order & { name: string; key: number; default?: boolean })[] = [
  { key: 1, name: '报告日期正序', orderField: 'reportDate', desc: false },
  { key: 2, name: '报告日期倒序', orderField: 'reportDate', desc: true, default: true },
  { key: 3, name: '人员倒序', orderField: 'reporter', desc: false },
  { key: 4, name: '提交时间正序', orderField: 'submitTime', desc: false },
  { key: 5, name: '提交时间倒序', orderField: 'submitTime', desc: true },
]

/** Without a chosen order, the reports stay as they are sorted. */
export function orderOf(key: number | string): Partial<Order> {
  // No match gives the empty object, so both fields are undefined; they must not be returned like
  // that, or spreading them would wipe out the order in use.
  const { orderField, desc } = orders.find((order) => order.key === key) ?? {}
  return orderField ? { orderField, desc } : {}
}

/**
 * Keys are places counted from 1, so moving an option changes its meaning in `filtersOf` and
 * `daysBack`. None may be 0, which would count as nothing chosen.
 */
const group = (name: string, key: string, ...options: string[]): ScreenGroup => ({
  name,
  key,
  show: true,
  list: options.map((option, place) => ({ name: option, key: place + 1 })),
})

export const newGroups = () => [
  group('评分状态', 'status', '已评', '待评'),
  group('模板类型', 'type'),
  group('提交日期', 'item', '今日', '近七日', '近30日'),
]

/** Offers the templates that there are now; the chosen one stays so. */
export const withTemplates = (groups: ScreenGroup[], templates: ReportTemplate[], chosenId: string) =>
  groups.map((old) =>
    old.key === 'type'
      ? { ...old, list: templates.map(({ id, name }) => ({ key: id, name, show: id === chosenId })) }
      : old,
  )

/** Gives up the period that was chosen by name. */
export const withoutPeriod = (groups: ScreenGroup[]) =>
  groups.map((old) =>
    old.key === 'item' ? { ...old, list: old.list.map((option) => ({ ...option, show: false })) } : old,
  )

/**
 * Days to go back from today, by the key of the period; today itself counts, so seven days need 6.
 */
const daysBack: Record<string, number> = { 1: 0, 2: 6, 3: 29 }

export function filtersOf(
  groups: ScreenGroup[],
  today = new Date(),
): Pick<ReviewQuery, 'evaluated' | 'templateId' | 'startDate' | 'endDate'> {
  // The first chosen key of each group counts. Template keys are ids, the others numbers, hence
  // the cast.
  const [[status], [templateId = ''], [period]] = ['status', 'type', 'item'].map((key) =>
    chosenKeys(groups, key),
  ) as [[number?], [string?], [number?]]
  return {
    evaluated: status ? status === 1 : '',
    templateId,
    startDate: period ? dayText(daysAgo(daysBack[period]!, today)) : null,
    endDate: period ? dayText(today) : null,
  }
}
