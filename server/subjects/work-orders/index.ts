import { workOrders } from './calls'
import { peopleOnSite } from './peopleOnSite'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [workOrders, peopleOnSite]
