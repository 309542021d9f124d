import { approvals } from './calls'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [approvals]
