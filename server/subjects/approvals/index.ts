/*
 * Gathers the calls, tables and seed data of approvals.
 */
import { approvals } from './approvals'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [approvals]
