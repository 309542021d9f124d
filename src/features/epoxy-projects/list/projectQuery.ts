import type { EpoxyPrjQuery } from '../records'
import { onlyType } from '../shared/onlyType'

/** What the user has chosen above a list and in its filter. */
export interface ProjectChoice extends Omit<EpoxyPrjQuery, 'constructionType'> {
  constructionTypes: number[]
}

const anything: ProjectChoice = {
  searchValue: '',
  prjStatus: 99,
  termination: undefined,
  constructionTypes: [],
  stateTime: '',
  endTime: '',
  prjOwnership: 999,
}

export const listStart = (): ProjectChoice => ({ ...anything })
/** The history begins with the user's own projects that were terminated. */
export const historyStart = (): ProjectChoice => ({
  ...anything,
  prjStatus: 5,
  termination: 1,
  prjOwnership: 1,
})

export function toQuery({ constructionTypes, prjStatus, ...choice }: ProjectChoice) {
  // No project that was not terminated has the status that says so.
  const asksForNothing = choice.termination === 0 && prjStatus === 5
  return {
    ...choice,
    prjStatus: asksForNothing ? anything.prjStatus : prjStatus,
    constructionType: onlyType(constructionTypes),
  }
}

/** Whether the filter holds anything else than the list starts with. */
export const isFiltering = (choice: ProjectChoice, start: ProjectChoice) =>
  choice.termination !== start.termination ||
  !!(choice.constructionTypes.length || choice.stateTime || choice.endTime)
