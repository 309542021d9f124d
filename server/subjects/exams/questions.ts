import type { ExamQuestion } from '@/features/exams/records'
import type { Store } from '../../core/store'
import type { LibraryQuestion } from './tables'

export const toQuestion = ({
  pointId: _pointId,
  status: _status,
  remark: _remark,
  ...question
}: LibraryQuestion): ExamQuestion => question

/** The next of the unanswered questions: those that the user hasn't seen yet, then those that were skipped first. */
export function askNext(
  store: Store,
  { userId, examId }: { userId: string; examId: string },
  unanswered: string[],
  count: number,
) {
  const seen =
    store.questionsSeen.find({ userId, examId }) ??
    store.questionsSeen.add({ userId, examId, questionIds: [] })
  const next = unanswered
    .toSorted((a, b) => seen.questionIds.indexOf(a) - seen.questionIds.indexOf(b))
    .slice(0, count)
  seen.questionIds = [...seen.questionIds.filter((id) => !next.includes(id)), ...next]
  return next.map((id) => withPoint(store, store.questions.get(id)))
}

/** A question as it is asked: with the knowledge point behind it. */
export function withPoint(store: Store, question: LibraryQuestion): ExamQuestion {
  const { content, attachs } = store.knowledgePoints.get(question.pointId)
  return { ...toQuestion(question), kPoint: { content, attachs } }
}
