import { dashboard } from './dashboard/calls'
import { epoxyMarket } from './epoxy-market/calls'
import { staffBoard } from './staffBoard'

export { seed } from './epoxy-market/seed'
export { tables } from './epoxy-market/tables'
export const calls = [dashboard, epoxyMarket, staffBoard]
