/*
 * Gathers the calls, tables and seed of delivery for registration.
 */
import { confirmations } from './confirmations'
import { reports } from './reports'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [reports, confirmations]
