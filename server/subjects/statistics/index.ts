/*
 * Joins the statistics calls into one list and passes on the epoxy market's seed and tables.
 */
import { dashboard } from './dashboard/dashboard'
import { epoxyMarket } from './epoxy-market/epoxyMarket'
import { staffBoard } from './staffBoard'

export { seed } from './epoxy-market/seed'
export { tables } from './epoxy-market/tables'
export const calls = [dashboard, epoxyMarket, staffBoard]
