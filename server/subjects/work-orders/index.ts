import { workOrders } from './calls'

export { tables } from './tables'
export const calls = [workOrders]
export const seed = () => {}
