import type { Authority, ReportDetail, ReportTemplate, WorkReport } from '../records'

/** Whose reports a page shows: "1" the user's own, "2" one to review, "3" somebody's from the ranking. */
export type ViewMode = '1' | '2' | '3'

/** A plan with what came of it, or what was done without a plan. */
export interface EntryPair {
  plan?: ReportDetail
  execution?: ReportDetail
}

export function toPairs(details: ReportDetail[]): EntryPair[] {
  const plans = details.filter(isPlan)
  const executions = details.filter((entry) => !isPlan(entry))
  const taken = plans.map((plan) => executions.find(({ planId }) => planId === plan.id))
  return [
    ...plans.map((plan, place) => ({ plan, execution: taken[place] })),
    ...executions.filter((entry) => !taken.includes(entry)).map((execution) => ({ execution })),
  ]
}

/** Lists of plans may leave the type out. */
export const isPlan = ({ detailType }: Partial<Pick<ReportDetail, 'detailType'>>) => detailType !== 1

/** A period as it was found. */
export interface ReportDay {
  /** Missing while the period is still being planned. */
  report?: WorkReport
  entries: ReportDetail[]
  /** It is no day to come, and the report of the day before is closed: what is planned stays, and can be carried out. */
  hasBegun: boolean
  isClosed: boolean
  authority: Authority
}

export interface Rights {
  plans: boolean
  executions: boolean
}

/** What the user writes. */
export type EntryPart = 'plan' | 'execution'

export const rightsOf = (
  { report, hasBegun, isClosed, authority }: ReportDay,
  { type }: ReportTemplate,
  mode: ViewMode,
): Rights => ({
  plans: type === 1 && !hasBegun && (mode === '1' || authority === 2),
  executions: mode === '1' && !!report && !report.evaluates.length && hasBegun && !isClosed,
})

/** What of a pair the user can write; the rest can only be read. */
export function writablePart(
  { plan }: EntryPair,
  { plans, executions }: Rights,
  userId?: string,
): EntryPart | undefined {
  if (executions) return 'execution'
  return plans && plan?.createBy === userId ? 'plan' : undefined
}

export const isUnsubmitted = ({ report, entries }: ReportDay) =>
  report?.status === 0 && entries.some((entry) => !isPlan(entry))
