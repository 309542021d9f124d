/*
 * Gathers the message calls, the seed and the tables.
 */
import { agenda } from './agenda'
import { categories } from './categories'
import { inbox } from './inbox'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [categories, inbox, agenda]
