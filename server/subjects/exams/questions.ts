import type { ExamQuestion } from '@/features/exams/records'
import type { Store } from '../../core/store'
import type { LibraryQuestion } from './tables'

export const toQuestion = ({
  pointId: _pointId,
  submitBy: _submitBy,
  status: _status,
  remark: _remark,
  ...question
}: LibraryQuestion): ExamQuestion => question

/** A question as it is asked: with the knowledge point behind it. */
export function withPoint(store: Store, question: LibraryQuestion): ExamQuestion {
  const { content, attachs } = store.knowledgePoints.get(question.pointId)
  return { ...toQuestion(question), kPoint: { content, attachs } }
}
