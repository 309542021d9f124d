/*
 * Ranks the members of a company over the given exams. The right answers less the others make a
 * score, and whoever entered one of the exams is sorted by it. Those who entered none follow at
 * the end and keep the absent rank, even if answers of theirs exist.
 */
import type { ExamTotals } from '@/features/exams/records'
import type { Store } from '../../core/store'
import type { ExamAnswer, PlannedExam } from './tables'

/** The rank of who did not take part. */
export const absent = 1000

export interface Standing extends ExamTotals {
  userId: string
  position: number
}

export function totalsOf(answers: ExamAnswer[]): ExamTotals {
  const correctNum = answers.filter(({ isRight }) => isRight).length
  const errorNum = answers.length - correctNum
  return { totalScore: correctNum - errorNum, correctNum, errorNum }
}

/** How the people of a company stand in one exam, or in several taken together; the best come first. */
export function standingsIn(store: Store, corpId: string, exams: PlannedExam[]): Standing[] {
  const ids = new Set(exams.map(({ id }) => id))
  const isOfThese = ({ examId }: { examId: string }) => ids.has(examId)
  const entered = new Set(store.examEntries.list(isOfThese).map(({ userId }) => userId))

  const people = store.memberships.list({ corpId }).map(({ userId }) => ({
    userId,
    ...totalsOf(store.examAnswers.list({ userId }).filter(isOfThese)),
    position: absent,
  }))
  const ranked = people
    .filter(({ userId }) => entered.has(userId))
    .toSorted((a, b) => b.totalScore - a.totalScore)
  for (const [place, standing] of ranked.entries()) {
    const above = ranked[place - 1]
    // Equal scores share the place of the first among them, and the next score skips ahead: 5, 5,
    // 3 give 1, 1, 3. The loop must run from the top, since it copies the position already set
    // above.
    standing.position = above?.totalScore === standing.totalScore ? above.position : place + 1
  }
  return [...ranked, ...people.filter(({ userId }) => !entered.has(userId))]
}
