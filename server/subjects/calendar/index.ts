/*
 * Brings the calendar's groups of calls together with its tables and seed data.
 */
import { days } from './days'
import { people } from './people'
import { reports } from './reports'
import { tasks } from './tasks'
import { timeAxis } from './timeAxis'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [tasks, reports, days, people, timeAxis]
