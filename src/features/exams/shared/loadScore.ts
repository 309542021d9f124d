import { $http } from '@/core/http'
import type { ExamScore } from '../records'

/** What the user has reached in an exam; without `data` nothing yet. */
export const loadScore = (examId = '') =>
  $http.get<ExamScore | undefined>({ method: `api/exam/${examId}/score`, baseURL: 'PROC' })
