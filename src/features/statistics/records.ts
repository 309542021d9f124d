import type { PageResult } from '@/core/records'

/** The people on the projects of a company, or on those of its staff. */
export interface StaffBoard extends PageResult<StaffBoardCard> {
  /** How many are at work now. */
  sum1: number
}

/** One person on one project. */
export interface StaffBoardCard {
  id: string
  userId: string
  userName: string
  isOutsideCompanyUser: 0 | 1
  /** Hours of today and of this month. */
  daysManHour: number
  monthManHour: number
  prjInfoId: string
  /** 2 is an epoxy project. */
  prjType: 1 | 2
  prjCode: string
  prjName: string
  isOutsideCompanyProject: 0 | 1
  /** 1 while the person is clocked in. */
  clockStatus: 0 | 1
}
