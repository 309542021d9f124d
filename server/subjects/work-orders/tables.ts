import { Table } from '../../core/table'

export const tables = () => ({
  workOrders: new Table<WorkOrder>(),
})

/** A task as it was given to one of its executors. */
export interface WorkOrder {
  id: string
  planId: string
  userId: string
  /** 0 refused, 1 not accepted yet, 2 accepted, 3 executing, 4 completed, 5 closed, 6 stopped. */
  workStatus: '0' | '1' | '2' | '3' | '4' | '5' | '6'
  /** 0 never clocked, 1 signed in, 2 signed out. */
  clockStatus: 0 | 1 | 2
  createTime: string
}
