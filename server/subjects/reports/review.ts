/*
 * Lists the submitted reports that a user may review, and ranks the writers of a template for a
 * month. The list is narrowed by query and rights, then by text, and only then sorted and cut into
 * pages. Both look at evaluations: the list asks whether there is one that settles the report for
 * this user, the ranking takes the mean of the scores.
 */
import type { PageResult } from '@/core/records'
import type { RankingRow, ReviewQuery, ReviewRow } from '@/features/reports/records'
import { isWithin } from '../../core/dates'
import type { Store } from '../../core/store'
import { paged } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { authorityOn, reporterOf } from './access'
import { averageScore, mean, searchReports } from './search'
import type { Report, Template } from './tables'

/** Many reports at once: those to review, and how their writers stand. */
export const review: Calls = ({ on, store }) => {
  on<Partial<ReviewQuery>>('POST PROC api/workreport/view', ({ body, user }): PageResult<ReviewRow> => {
    // `evaluated` filters only as a boolean. With '' as its default, a query without it gets
    // reviewed and waiting reports alike.
    const { templateId, evaluated = '', startDate, endDate, orderField = 'reportDate', desc = true } = body
    const submitted = store.workReports.list(
      (report) =>
        !!report.submitTime &&
        (!templateId || report.templateId === String(templateId)) &&
        isWithin(report.submitTime, startDate, endDate) &&
        store.reportTemplates.get(report.templateId).corpId === user.corpId &&
        authorityOn(store, report, user) > 0 &&
        (typeof evaluated !== 'boolean' || isReviewed(store, report, user) === evaluated),
    )
    const rows = searchReports(store, submitted, body.extra).map((report): ReviewRow => {
      const { name, head } = store.users.get(report.userId)
      return {
        id: report.id,
        userId: report.userId,
        avatar: head,
        reporter: name,
        templateId: report.templateId,
        templateName: store.reportTemplates.get(report.templateId).name,
        evaluate: isReviewed(store, report, user) ? '已评' : '待评',
        reportDate: `${report.reportDate} 00:00:00`,
        submitTime: report.submitTime,
      }
    })
    // Works only for fields that hold text. 'zh' sorts Chinese names by the rules of their
    // language.
    const sorted = rows.toSorted((a, b) => a[orderField].localeCompare(b[orderField], 'zh'))
    return paged(desc ? sorted.toReversed() : sorted, body)
  })

  on<{ month: string; id: string }>('GET PROC api/workreport/ranking/:month/:id', ({ body, user }) => {
    // `reporterOf` is called below for its check alone. Its result is dropped, and the first
    // writer stands for all of them.
    const template = store.reportTemplates.get(body.id)
    // Who writes under the template sees the ranking, as its reviewers do.
    if (!template.writers.includes(user.id)) reporterOf(template, user, template.writers[0])
    return rank(store, template, body.month.replace(/(\d{4})(\d\d)/, '$1-$2'))
  })
}

/** Whether a report still waits for the user. Who may only comment need not: one review will do. */
function isReviewed(store: Store, report: Report, user: User) {
  const evaluations = store.reportEvaluations.list({ reportId: report.id })
  // After the manager's score, someone with authority 1 is done as well, while a second reviewer
  // with authority 2 still has the report waiting.
  return authorityOn(store, report, user) === 1
    ? evaluations.length > 0
    : evaluations.some(({ evaluatorId }) => evaluatorId === user.id)
}

/** By the mean of the month's scores; who has none comes last. */
function rank(store: Store, { id: templateId, writers }: Template, month: string): RankingRow[] {
  const reports = store.workReports.list(
    (report) => report.templateId === templateId && report.reportDate.startsWith(month),
  )
  // A mean of the reports' means, from which reports without scores are left out instead of
  // counting as 0: 4.5 and 3 give 3.8. -1 lies below any real score and so sorts last.
  const rows = writers
    .map((userId) => {
      const own = reports.filter((report) => report.userId === userId)
      const { name, account } = store.users.get(userId)
      return {
        userId,
        userName: name,
        account,
        score: mean(own.flatMap((report) => averageScore(store, report) ?? [])) ?? -1,
      }
    })
    .toSorted((a, b) => b.score - a.score)
  // Equal scores share a place, and the places they use up are skipped: 5, 4, 4, 3 get 1, 2, 2, 4.
  return rows.map((row) => ({ ...row, position: rows.findIndex(({ score }) => score === row.score) + 1 }))
}
