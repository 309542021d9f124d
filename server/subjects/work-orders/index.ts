/*
 * Gathers the call groups for work orders into one list and passes on their seed and tables.
 */
import { workTab } from './workTab'
import { clocking } from './clocking'
import { entries } from './entries'
import { orders } from './orders'
import { peopleOnSite } from './peopleOnSite'
import { photos } from './photos'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [workTab, orders, clocking, photos, entries, peopleOnSite]
