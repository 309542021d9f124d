/*
 * Holds the search text, filter groups and order that the user sets, and turns them into the
 * parameters of the server.
 */
import { chosenKeys } from '@/components/screen'
import type { ScreenGroup, SortOption } from '@/components/screen'
import type { AfterSaleQuery } from '../records'

/**
 * A function, so that each query gets groups of its own and no two share the marks of what is
 * chosen.
 */
const groups = (): ScreenGroup[] => [
  {
    name: '项目所属',
    key: 'prjOwnership',
    show: true,
    list: [
      { name: '我的项目', key: 1, show: true },
      { name: '公司项目', key: 2 },
    ],
  },
  {
    name: '项目类型',
    key: 'prjType',
    show: false,
    list: [
      { name: '风机修复', key: '3' },
      { name: '环氧项目', key: '4' },
      { name: '船舶维修', key: '5' },
    ],
  },
]

/**
 * Keys come from the position, 1 to 6, and are sent as `sortord`: moving a name changes its
 * meaning. The preset 2 is the second name.
 */
export const sorts: SortOption[] = [
  '项目创建时间升序',
  '项目创建时间降序',
  '项目完工时间升序',
  '项目完工时间降序',
  '项目交付时间升序',
  '项目交付时间降序',
].map((name, index) => ({ name, key: index + 1 }))

/** What the user looks for among the delivered projects. */
export interface ListQuery {
  searchValue: string
  groups: ScreenGroup[]
  sort: SortOption['key']
}

export const newListQuery = (): ListQuery => ({ searchValue: '', groups: groups(), sort: 2 })

/** The same as the server asks for it. */
export function sentQuery({ searchValue, groups: chosen, sort }: ListQuery): AfterSaleQuery {
  // Only the first chosen key counts; with none chosen, 0 is sent.
  const [ownership = 0] = chosenKeys(chosen, 'prjOwnership')
  return {
    searchValue,
    sortord: Number(sort),
    prjOwnership: Number(ownership),
    prjType: chosenKeys(chosen, 'prjType').join(','),
    prjStatus: '3',
  }
}
