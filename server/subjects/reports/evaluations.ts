import type { Authority } from '@/features/reports/records'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { authorityOn, seenReport } from './access'
import { toEvaluation } from './views'

/** Comments on the entries of reports. */
export const evaluations: Calls = ({ on, store }) => {
  // A plan for a day to come has a path of its own.
  for (const path of ['evaluate', 'plan/evaluate'])
    on<{ id: string; content?: string }>(`POST PROC api/workreport/${path}/:id`, ({ body, user }) => {
      const { id: entryId, reportId } = store.reportEntries.get(body.id)
      checkReviewer(store, user, reportId, 1)
      const comment = { entryId, evaluatorId: user.id, content: readComment(body.content) }
      // Who missed the reply sends the same comment again.
      return toEvaluation(
        store,
        store.reportEvaluations.find(comment) ?? store.reportEvaluations.add(comment),
      )
    })

  on<{ id: string }>('DELETE PROC api/workreport/evaluate/:id', ({ body, user }) => {
    const { id, entryId, evaluatorId } = store.reportEvaluations.get(body.id)
    if (!entryId || evaluatorId !== user.id) throw new Refusal('只能删除自己的评论')
    store.reportEvaluations.remove(id)
  })
}

function checkReviewer(store: Store, user: User, reportId: string, authority: Authority) {
  const report = seenReport(store, user, reportId)
  if (authorityOn(store, report, user) < authority) throw new Refusal('您没有评价该汇报的权限')
  return report
}

/** What a reviewer says about a submitted report: once, be it in one call or in two. */
export function evaluationBy(store: Store, user: User, reportId: string, authority: Authority) {
  const report = checkReviewer(store, user, reportId, authority)
  if (!report.submitTime) throw new Refusal('该汇报尚未提交')
  const own = { reportId: report.id, evaluatorId: user.id }
  return store.reportEvaluations.find(own) ?? store.reportEvaluations.add({ ...own, content: '' })
}

export function readComment(content?: string | null) {
  if (!content?.trim()) throw new Refusal('评论不能为空')
  return content
}
