import type { ExamCountEntry, ExamHistoryEntry, RankingRow } from '@/features/exams/records'
import { paged } from '../../core/subject'
import type { Calls, PageQuery } from '../../core/subject'
import type { User } from '../../core/tables'
import { examOf, hasEnded } from './exams'
import { absent, standingsIn } from './standings'
import type { Standing } from './standings'
import type { PlannedExam } from './tables'

/** Mock exams are for practice: no month counts them. */
const isFormal = ({ type }: PlannedExam) => type !== 0
const monthOf = ({ startTime }: PlannedExam) => startTime.slice(0, 7).replace('-', '')

export const results: Calls = ({ on, store }) => {
  /** What the user has taken or missed, the latest first. */
  function pastExams({ id: userId, corpId }: User) {
    const entries = new Map(store.examEntries.list({ userId }).map((entry) => [entry.examId, entry]))
    return store.exams
      .list({ corpId })
      .filter((exam) => entries.has(exam.id) || (hasEnded(exam) && exam.status !== 1))
      .map((exam) => ({ exam, joinTime: entries.get(exam.id)?.startTime }))
      .toSorted((a, b) => (b.joinTime ?? b.exam.startTime).localeCompare(a.joinTime ?? a.exam.startTime))
  }

  const examsIn = ({ corpId }: User, month: string) =>
    store.exams.list((exam) => exam.corpId === corpId && isFormal(exam) && monthOf(exam) === month)

  /** Who did not take part has a place in the ranking, but no rank. */
  function standingOf(user: User, exams: PlannedExam[]) {
    const standing = standingsIn(store, user.corpId, exams).find(({ userId }) => userId === user.id)!
    return { ...standing, position: standing.position === absent ? undefined : standing.position }
  }

  /** Only the rows of the asked page are worked out. */
  function pageOf<Row, Shown>(rows: Row[], query: PageQuery, show: (row: Row) => Shown) {
    const asked = paged(rows, query)
    return { ...asked, items: asked.items.map(show) }
  }

  function ranking({ corpId }: User, exams: PlannedExam[], page: PageQuery) {
    // Until an exam is over, nobody has missed it.
    const isListed = ({ position }: Standing) => position !== absent || exams.some(hasEnded)
    return pageOf(standingsIn(store, corpId, exams).filter(isListed), page, toRow)
  }

  function toRow({ userId, totalScore, correctNum, position }: Standing): RankingRow {
    const { head, name, account } = store.users.get(userId)
    return { position, avatar: head, realName: name, account, score: totalScore, correctCount: correctNum }
  }

  on<PageQuery>('GET PROC api/exam/history/:page', ({ body, user }) =>
    pageOf(pastExams(user), body, ({ exam, joinTime }): ExamHistoryEntry => ({
      examId: exam.id,
      examName: exam.name,
      type: exam.type,
      examDate: exam.startTime,
      examEndDate: exam.endTime,
      joinTime,
      // Others may still come in before the end.
      position: joinTime && hasEnded(exam) ? standingOf(user, [exam]).position : undefined,
    })),
  )

  on<PageQuery>('GET PROC api/exam/count/history/:page', ({ body, user }) =>
    pageOf(pastExams(user), body, ({ exam }): ExamCountEntry => {
      const { totalScore, position } = standingOf(user, [exam])
      return {
        examId: exam.id,
        examName: exam.name,
        examDate: exam.startTime,
        score: totalScore,
        position,
      }
    }),
  )

  on<PageQuery>('GET PROC api/exam/count/ymHistory/:page', ({ body, user }) => {
    const months = new Set(
      pastExams(user)
        .map(({ exam }) => exam)
        .filter(isFormal)
        .map(monthOf),
    )
    const newestFirst = [...months].toSorted().toReversed()
    return pageOf(newestFirst, body, (examYm): ExamCountEntry => {
      const { totalScore, position } = standingOf(user, examsIn(user, examYm))
      return { examName: `${Number(examYm.slice(4))}月成绩`, examYm, score: totalScore, position }
    })
  })

  on<PageQuery & { id: string }>('GET PROC api/exam/count/exam/:id/:page', ({ body, user }) =>
    ranking(user, [examOf(store, user, body.id)], body),
  )

  on<PageQuery & { ym: string }>('GET PROC api/exam/count/ym/:ym/:page', ({ body, user }) =>
    ranking(user, examsIn(user, body.ym), body),
  )
}
