/*
 * Bundles the handler sets that answer calls about contacts, and passes on their seed and tables.
 */
import { contactGroups } from './contactGroups'
import { contacts } from './contacts'
import { customerBook } from './customerBook'
import { registry } from './registry'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [contacts, contactGroups, customerBook, registry]
