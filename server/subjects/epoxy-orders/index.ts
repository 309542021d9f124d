/*
 * Gathers calls, seed and tables of the dispatch orders for one import.
 */
import { clocking } from './clocking'
import { people } from './people'
import { plans } from './plans'
import { workDay } from './workDay'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [plans, people, workDay, clocking]
