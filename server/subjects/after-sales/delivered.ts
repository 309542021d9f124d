import type { AfterSaleQuery } from '@/features/after-sales/records'
import { hasText, isChosen } from '../../core/search'
import type { Store } from '../../core/store'
import type { User } from '../../core/tables'
import { all, projectsOf } from '../projects/rights'
import type { Project } from '../projects/tables'

const ownerships: Record<number, number[]> = { 0: [all], 1: [1, 2], 2: [3] }
/** The three kinds that can be looked for, by their types: codes of dictionary "A002". */
const typesOf: Record<string, string[]> = { 3: ['2'], 4: ['10'], 5: ['10'] }
const times = ['createTime', 'actFinishTime', 'actDeliverTime'] as const

/** The projects that a user looks for after their delivery. What became of them since doesn't take them off the list. */
export function deliveredProjects(
  store: Store,
  user: User,
  { searchValue, prjOwnership = 0, prjType, sortord = 2 }: Partial<AfterSaleQuery>,
) {
  const types = prjType
    ?.split(',')
    .filter(Boolean)
    .flatMap((kind) => typesOf[kind] ?? [])
  const found = (ownerships[prjOwnership] ?? [])
    .flatMap((ownership) => projectsOf(store, user, ownership))
    .filter(
      (project) =>
        project.actDeliverTime &&
        isChosen(project.prjType, types) &&
        hasText([project.prjName, project.prjCode], searchValue),
    )
  const time = times[Math.ceil(sortord / 2) - 1] ?? 'createTime'
  const order = sortord % 2 ? 1 : -1
  const compare = (a: Project, b: Project) => (a[time] < b[time] ? -1 : a[time] > b[time] ? 1 : 0)
  return found.toSorted((a, b) => order * compare(a, b))
}
