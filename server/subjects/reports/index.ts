/*
 * Gathers the six groups of report calls in one list, and passes on the subject's seed and tables.
 */
import { customers } from './customers'
import { entries } from './entries'
import { evaluations } from './evaluations'
import { projects } from './projects'
import { reports } from './reports'
import { review } from './review'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [reports, entries, evaluations, review, projects, customers]
