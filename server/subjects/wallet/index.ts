/*
 * Brings the wallet's calls, starting data and tables together for import.
 */
import { statement } from './statement'
import { withdrawals } from './withdrawals'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [statement, withdrawals]
