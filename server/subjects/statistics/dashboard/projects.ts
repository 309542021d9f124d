import type { CountQuery } from '@/features/statistics/dashboard/records'
import type { Store } from '../../../core/store'
import type { User } from '../../../core/tables'
import { all, projectsOf } from '../../projects/rights'

/** The kinds of projects by their types, codes of dictionary "A002"; all else is other business. */
const kinds: Record<string, string[]> = {
  1: ['1', '2', '3', '7', '9', '12'],
  2: ['4', '5', '6', '8', '10', '11'],
}
const kindOf = (prjType: string) => Object.keys(kinds).find((kind) => kinds[kind]!.includes(prjType)) ?? '99'

/** The projects that a user counts. */
export function countedProjects(store: Store, user: User, { prjOwnership, prjType }: CountQuery) {
  const ownership = Number(prjOwnership)
  const owned =
    ownership === 1
      ? [...projectsOf(store, user, 1), ...projectsOf(store, user, 2)]
      : projectsOf(store, user, ownership === 2 ? 3 : all)
  const wanted = prjType ? prjType.split(',') : []
  return owned.filter((project) => !wanted.length || wanted.includes(kindOf(project.prjType)))
}
