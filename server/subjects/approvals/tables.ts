import { Table } from '../../core/table'

export const tables = () => ({
  approvals: new Table<Approval>(),
})

/** An application that somebody has to decide. */
export interface Approval {
  id: string
  title: string
  userId: string
  approverId: string
  /** 0 waiting, 1 approved, 2 rejected, 3 withdrawn. */
  applyStatus: 0 | 1 | 2 | 3
}
