import { hasText } from '../../core/search'
import type { Store } from '../../core/store'
import type { Report } from './tables'

/** The reports in which something stands, and in that, its writer's name, its projects or the people visited, the text. */
export function searchReports(store: Store, reports: Report[], text?: string) {
  return reports.filter(({ id, userId }) => {
    const entries = store.reportEntries.list({ reportId: id })
    const texts = entries.flatMap(({ content, projects, customs }) => [
      content,
      ...projects.flatMap(({ projectCode, projectName }) => [projectCode, projectName]),
      ...customs.map(({ userName }) => userName),
    ])
    return entries.length > 0 && hasText([store.users.get(userId).name, ...texts], text)
  })
}

/** Tells the mean of a report's scores; undefined without any. */
export const averageScore = (store: Store, { id }: Report) =>
  mean(store.reportEvaluations.list({ reportId: id }).flatMap(({ score }) => score ?? []))

/** With one decimal. */
export const mean = (scores: number[]) =>
  scores.length
    ? Math.round((10 * scores.reduce((sum, score) => sum + score, 0)) / scores.length) / 10
    : undefined
