/** A step of a step bar. Pages add fields of their own, and read them in the step's slots. */
export interface StepItem {
  /** A name or a date. */
  planName: string
  /** Stands before the dot when the bar shows states. */
  planText?: string
  /** How much of the way to the next step is done; all of it unless given. */
  schedule?: string
  /** "red" marks a step that failed. */
  color?: string
}

/** A stage of a project, or a task of its plan with its dates and counts. */
export interface PlanStep {
  planName: string
  planStartTime?: string
  planEndTime?: string
  workNumber?: number
  allWorkNumber?: number
  imgNumber?: number
  allImgNumber?: number
}
