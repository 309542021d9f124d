import type { PrjInfo } from '@/features/projects/records'
import { Table } from '../../core/table'

export const tables = () => ({
  projects: new Table<Project, 'prjInfoId'>('prjInfoId'),
  teamMembers: new Table<TeamMember, 'teamId'>('teamId'),
  photoMarks: new Table<PhotoMark>(),
  clockRanges: new Table<ClockRange>(),
})

export interface Project extends PrjInfo {
  /** 1 open to everybody in the company that does the work, 2 to the team alone. */
  prjOpen: 1 | 2
  /** Codes of the dictionaries "A1004" and "A1005". */
  invoiceStatus: string
  settlesStatus: string
  /** Visits after the delivery have been arranged. */
  hasAfterSale: boolean
}

/** A user's role in a project; one user may have several. */
export interface TeamMember {
  teamId: string
  prjInfoId: string
  userId: string
  /** A code of dictionary "A007"; "1" manages the project. */
  identity: string
}

/** A user's mark on a photo. */
export interface PhotoMark {
  id: string
  imageId: string
  userId: string
  /** 1 an up mark, 0 a down mark. */
  opType: 0 | 1
  /** The reason of a down mark. */
  content: string
}

/** Where the people of a project may clock in; the project is of either kind. */
export interface ClockRange {
  id: string
  prjInfoId: string
  longitude: number
  latitude: number
  rangeName: string
  /** In km. */
  range: number
}
