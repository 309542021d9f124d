import { Table } from '../../core/table'

export const tables = () => ({
  plans: new Table<Plan, 'planId'>('planId'),
})

/** A task of a project's plan. */
export interface Plan {
  planId: string
  prjInfoId: string
  planCode: string
  planName: string
}
