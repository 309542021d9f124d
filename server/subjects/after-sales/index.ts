/*
 * Gathers the after-sales calls and passes on seed and tables.
 */
import { payments } from './payments'
import { visits } from './visits'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [payments, visits]
