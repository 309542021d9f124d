/*
 * Gathers the call groups, tables and seed data of recruiting for registration.
 */
import { posts } from './posts'
import { recruitCounts } from './recruitCounts'
import { registrations } from './registrations'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [posts, registrations, recruitCounts]
