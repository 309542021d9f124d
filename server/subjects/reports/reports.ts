/*
 * Answers for templates, for one writer's reports by period, and for submitting and reviewing a
 * report. Template, writer and day together name a period and find its report. Reading an open
 * period of one's own creates that report; submitting it needs work written in it and stamps the
 * time. Score and comment then fill one evaluation per reviewer, in either order.
 */
import type { PeriodMark } from '@/features/reports/records'
import { timeText } from '../../core/dates'
import type { Store } from '../../core/store'
import { Refusal } from '../../core/subject'
import type { Calls } from '../../core/subject'
import type { User } from '../../core/tables'
import { authorityOf, authorityOn, deadlineOf, isWritable, openReport, ownReport, reporterOf } from './access'
import { evaluationBy, readComment } from './evaluations'
import { averageScore, searchReports } from './search'
import { toDetail, toReport, toTemplate } from './views'

interface PeriodQuery {
  /** 20260305 */
  day: string
  /** Empty for the caller's own. */
  userId?: string
  tplId: string
}

/** Templates, and the reports of a period as their writer and their reviewers see them. */
export const reports: Calls = ({ on, store, tell }) => {
  on('GET PROC api/workreport/template/mine', ({ user }) =>
    store.reportTemplates
      .list(({ corpId, writers }) => corpId === user.corpId && writers.includes(user.id))
      .map((template) => toTemplate(store, template)),
  )

  on('GET PROC api/workreport/template/audit', ({ user }) =>
    store.reportTemplates
      .list((template) => template.corpId === user.corpId && authorityOf(template, user) > 0)
      .map((template) => toTemplate(store, template)),
  )

  on<{ id: string; reportDate: string }>('GET PROC api/workreport/template/deadline/:id', ({ body }) =>
    deadlineOf(store.reportTemplates.get(body.id), body.reportDate),
  )

  on<{ id: string }>('GET PROC api/workreport/template/:id/authority', ({ body, user }) =>
    authorityOf(store.reportTemplates.get(body.id), user),
  )

  on<{ id: string }>('GET PROC api/workreport/:id/authority', ({ body, user }) =>
    authorityOn(store, store.workReports.get(body.id), user),
  )

  /** A monthly template shows a whole year at once. */
  on<Omit<PeriodQuery, 'day'> & { month: string; extra?: string }>(
    'GET PROC api/workreport/ym/:month',
    ({ body, user }) => {
      const template = store.reportTemplates.get(body.tplId)
      const userId = reporterOf(template, user, body.userId)
      const [year, month] = [body.month.slice(0, 4), body.month.slice(4)]
      // Matched as the beginning of `reportDate`: '202603' gives '2026-03', or '2026' under a
      // monthly template, which takes in all twelve months.
      const span = template.type === 3 ? year : `${year}-${month}`
      const own = store.workReports.list(
        (report) =>
          report.userId === userId && report.templateId === template.id && report.reportDate.startsWith(span),
      )
      return searchReports(store, own, body.extra).map((report): PeriodMark => ({
        day: report.reportDate,
        score: averageScore(store, report),
        status: report.submitTime ? 1 : 0,
      }))
    },
  )

  on<PeriodQuery>('GET PROC api/workreport/mine/:day', ({ body, user }) => {
    const { template, period } = readPeriod(store, user, body)
    // This read may write: the user's own period gets a report while it is open. For a reviewer,
    // or outside that time, the call gives what exists or nothing.
    const begins = period.userId === user.id && isWritable(template, period.reportDate)
    const report = begins
      ? openReport(store, template, user.id, period.reportDate)
      : store.workReports.find(period)
    return report && toReport(store, report)
  })

  on<PeriodQuery>('GET PROC api/workreport/plan/mine/:day', ({ body, user }) => {
    const { period } = readPeriod(store, user, body)
    // Asking for plans opens no report, even on an open day.
    const report = store.workReports.find(period)
    if (!report) return []
    return store.reportEntries
      .list({ reportId: report.id, detailType: 2 })
      .map((entry) => toDetail(store, entry))
  })

  on<{ id: string }>('PUT PROC api/workreport/submit/:id', ({ body, user }) => {
    const report = ownReport(store, user, body.id)
    // Plans (`detailType` 2) don't count; at least one entry must tell of work done.
    if (!store.reportEntries.find({ reportId: report.id, detailType: 1 }))
      throw new Refusal('请先填写执行内容')
    // A repeated submit keeps the first time.
    report.submitTime ||= timeText()
  })

  on<{ id: string; score: string }>('POST PROC api/workreport/:id/score/:score', ({ body, user }) => {
    const score = Number(body.score)
    // Comes before `evaluationBy`, which may add a row: a bad score must not leave an empty
    // evaluation, as that would already count as a review. 'x' becomes NaN and '4.5' isn't in the
    // list, so both are refused.
    if (![1, 2, 3, 4, 5].includes(score)) throw new Refusal('评分应为1到5分')
    const evaluation = evaluationBy(store, user, body.id, 2)
    if (evaluation.score && evaluation.score !== score) throw new Refusal('您已评价过该汇报')
    // Must run before the score is set, since its absence tells the first call from a repeat.
    // After a 4, another 4 passes without a second message, and a 5 is refused above.
    if (!evaluation.score) tell('reportScored', { report: store.workReports.get(body.id), score })
    evaluation.score = score
    return true
  })

  on<{ id: string; content?: string }>('POST PROC api/workreport/:id/comment', ({ body, user }) => {
    const content = readComment(body.content)
    // The same row that a score uses, with `content` '' until a comment arrives. Authority 1 is
    // enough here, while a score takes 2.
    const evaluation = evaluationBy(store, user, body.id, 1)
    if (evaluation.content && evaluation.content !== content) throw new Refusal('您已评价过该汇报')
    evaluation.content = content
  })
}

/** The period that a call asks for, under a template that binds its user. */
function readPeriod(store: Store, user: User, { day, userId, tplId }: PeriodQuery) {
  const template = store.reportTemplates.get(tplId)
  // '20260305' becomes '2026-03-05', the form in which reports keep their day.
  const reportDate = day.replace(/(\d{4})(\d\d)(\d\d)/, '$1-$2-$3')
  // `period` is passed to `find` as it stands, so a further field in it would narrow the search.
  return {
    template,
    period: { templateId: template.id, userId: reporterOf(template, user, userId), reportDate },
  }
}
