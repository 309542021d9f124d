import type {
  Exam,
  ExamQuestion,
  KnowledgeCategory,
  KnowledgePoint,
  PracticeBan,
} from '@/features/exams/records'
import { Table } from '../../core/table'

export const tables = () => ({
  exams: new Table<PlannedExam>(),
  examEntries: new Table<ExamEntry>(),
  examAnswers: new Table<ExamAnswer>(),
  knowledgeCategories: new Table<KnowledgeCategory>(),
  knowledgePoints: new Table<LibraryPoint>(),
  knowledgeReads: new Table<KnowledgeRead>(),
  questions: new Table<LibraryQuestion>(),
  questionsSeen: new Table<QuestionsSeen>(),
  practiceAnswers: new Table<PracticeAnswer>(),
  practiceBans: new Table<PracticeBan & { id: string }>(),
})

declare module '../../core/store' {
  interface Store extends ReturnType<typeof tables> {}
}

export interface PlannedExam extends Exam {
  /** The company whose people take it. */
  corpId: string
  questionIds: string[]
}

/** A user has begun an exam. */
export interface ExamEntry {
  id: string
  examId: string
  userId: string
  startTime: string
  updateTime: string
}

export interface ExamAnswer {
  id: string
  examId: string
  userId: string
  questionId: string
  answer: string
  isRight: boolean
}

export interface LibraryPoint extends Omit<KnowledgePoint, 'categories'> {
  /** The company whose people learn from it and pass its questions. */
  corpId: string
  categoryId: string
}

export interface LibraryQuestion extends Omit<ExamQuestion, 'kPoint'> {
  pointId: string
  /** 0 waits for its audit, 1 published, 2 refused. */
  status: number
  /** Why it was refused. */
  remark?: string
}

/** What a user was asked, the latest last. */
export interface QuestionsSeen {
  id: string
  userId: string
  /** Empty for practice. */
  examId: string
  questionIds: string[]
}

export interface KnowledgeRead {
  id: string
  pointId: string
  userId: string
}

/** How a user has last answered a question of the library. */
export interface PracticeAnswer {
  id: string
  questionId: string
  userId: string
  isRight: boolean
}
