/*
 * Bundles the handler sets for project money, and passes on seed and tables.
 */
import { budgets } from './budgets'
import { costs } from './costs'
import { figures } from './figures'
import { settlementGate } from './settlement'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [settlementGate, costs, figures, budgets]
