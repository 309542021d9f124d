/** An exam of the user. */
export interface Exam {
  id: string
  name: string
  /** 0: a mock exam. */
  type: number
  /** 1: suspended by who holds it. */
  status: number
  startTime: string
  endTime: string
}

/** What a user has reached in an exam so far. */
export interface ExamTotals {
  totalScore: number
  correctNum: number
  errorNum: number
}

/** The exam that the user has opened, as the phone keeps it under `examInfo`. */
export interface ExamInfo extends Exam {
  /** What the result page shows. */
  score?: number
  correctNum?: number
  errorNum?: number
}

export interface ExamScore extends Partial<ExamTotals> {
  /** The rank. */
  position?: number
  /** When the user began, and answered last. */
  startTime?: string
  updateTime?: string
  examName: string
  examStartTime: string
  examEndTime: string
}

/** The user's result in one exam or, with `examYm`, in one month. */
export interface ExamCountEntry {
  examId?: string
  examName?: string
  examDate?: string
  /** The month as "202603". */
  examYm?: string | number
  score: number
  /** The rank; missing for who did not take part. */
  position?: number
}

export interface ExamHistoryEntry {
  examId: string
  examName: string
  /** 0: a mock exam. */
  type: number
  examDate: string
  examEndDate: string
  /** Missing when the user did not take part. */
  joinTime?: string
  position?: number
}

export interface RankingRow {
  /** Missing or 1000 for who did not take part. */
  position?: number
  avatar: string
  realName: string
  /** The person's Quorrin number. */
  account: string
  score: number
  correctCount: number
}

export interface ExamQuestion {
  id: string
  /** 1 single choice, 2 multiple choice, 3 true or false. */
  type: number
  content: string
  /** Who wrote it. */
  submitName: string
  attachs: ExamAttachment[]
  items: QuestionOption[]
  kPoint?: Pick<KnowledgePoint, 'content' | 'attachs'>
}

export interface QuestionOption {
  id: string
  /** What an answer sends. */
  number: number
  content: string
  /** It is right. */
  answer: boolean
  /** The user has chosen it; only the app knows this field. */
  select?: boolean
}

export interface ExamAttachment {
  id: string
  /** 1 a picture, else a video. */
  attachmentType: number
}

/** A question of an exam with the answer that the user gave. */
export interface ReplayEntry {
  question?: ExamQuestion
  /** The numbers of the chosen options, joined by ",". */
  answer?: string
}

export interface KnowledgeCategory {
  id: string
  value: string
}

export interface KnowledgePoint {
  id: string
  content: string
  submitTime: string
  submitName: string
  categories?: KnowledgeCategory[]
  attachs: ExamAttachment[]
}

/** Knowledge points that the user has read, and has not. */
export interface KnowledgeCounts {
  doneCount: number
  todoCount: number
}

/** Questions that the user has practised, has got wrong, and has not practised. */
export interface PracticeCounts extends KnowledgeCounts {
  errorCount: number
}

/** The category to practise, as the phone keeps it under `answerCategoryInfo`. */
export interface PracticeCategory {
  /** None: all of them. */
  categoryId?: string
  categoryName: string
}

/** On these days nobody can study between the two times. */
export interface PracticeBan {
  /** 0 Sunday to 6 Saturday. */
  weekDays: number[]
  startTime: string
  endTime: string
}

/** A ready-made reason to refuse a question. */
export interface RefusalReason {
  value: string
}

/** Where a knowledge point stands in a list, as the phone keeps it under `knowledgePointInfo`. */
export interface KnowledgePointInfo {
  categoryId?: string
  /** The text that was searched for. */
  content?: string
  /** true: among those that were read, false: among the others; none: among all. */
  readed?: boolean
  /** From 0. */
  index: number
}
