/*
 * Turns stored rows of the reports tables into the records that the client receives. toReport is
 * the widest view: it takes in the entries through toDetail and the evaluations through
 * toEvaluation, and borrows its name texts from toTemplate. Nothing is written to the store, and
 * names are looked up anew on each call.
 */
import type { ReportDetail, ReportEvaluation, ReportTemplate, WorkReport } from '@/features/reports/records'
import type { Store } from '../../core/store'
import { filesOf } from '../calendar/files'
import type { Entry, Evaluation, Report, Template } from './tables'

const namesOf = (store: Store, ids: string[]) => ids.map((id) => store.users.get(id).name).join('、')

export const toTemplate = (
  store: Store,
  { id, name, type, deadline, cutoffTime, recipients, copies }: Template,
): ReportTemplate => ({
  id,
  name,
  type,
  deadline,
  cutoffTime,
  recipient: namesOf(store, recipients),
  ccs: namesOf(store, copies),
})

/**
 * The reviewers come from the template as it stands now, so changing its recipients also changes
 * what older reports show. The status follows from submitTime alone: empty gives 0, any text gives
 * 1.
 */
export function toReport(store: Store, report: Report): WorkReport {
  const { id, userId, reportDate, submitTime } = report
  const { recipient, ccs } = toTemplate(store, store.reportTemplates.get(report.templateId))
  return {
    id,
    userId,
    reporter: store.users.get(userId).name,
    reportDate: `${reportDate} 00:00:00`,
    status: submitTime ? 1 : 0,
    details: store.reportEntries.list({ reportId: id }).map((entry) => toDetail(store, entry)),
    evaluates: store.reportEvaluations
      .list({ reportId: id })
      .map((evaluation) => toEvaluation(store, evaluation)),
    recipient,
    ccs,
  }
}

export function toDetail(store: Store, entry: Entry): ReportDetail {
  // An entry holds neither its owner's plan date nor its template, so planOwner, planDate and
  // templateId are read from the report it belongs to. A reportDate of "2026-05-31" becomes
  // "2026-05-31 00:00:00".
  const { userId, reportDate, templateId } = store.workReports.get(entry.reportId)
  return {
    ...entry,
    attachments: filesOf(store, { entryId: entry.id }),
    evaluates: store.reportEvaluations
      .list({ entryId: entry.id })
      .map((evaluation) => toEvaluation(store, evaluation)),
    creatorName: store.users.get(entry.createBy).name,
    planOwner: userId,
    planDate: `${reportDate} 00:00:00`,
    templateId,
  }
}

export function toEvaluation(
  store: Store,
  { id, evaluatorId, score, content }: Evaluation,
): ReportEvaluation {
  const { name, head } = store.users.get(evaluatorId)
  return { id, evaluatorId, evaluator: name, avatar: head, score, content }
}
