import type { PageResult } from '@/core/records'

export interface PeriodQuery {
  dateTimeYear: string
  /** "1" to "12"; empty for the whole year. */
  dateTimeMonth: string
}

export interface CountQuery extends PeriodQuery {
  /** 1 the user's projects, 2 those of the company, 999 all. */
  prjOwnership: string | number
  /** "1" industrial repair, "2" special construction, "99" other business, joined by ","; empty for all. */
  prjType: string
}

/** Two counts of a kind of records: set up and delivered, executed and returned. Photos have the first alone. */
export interface CountStatistics {
  /** The twelve months of a year, or the days of a month. */
  prjs: {
    date: number
    myMonthCount: number
    deliveryMonthCount: number
  }[]
  myCount: number
  deliveryCount: number
}

/** The hours that the user has clocked. */
export interface WorkHourStatistics {
  workTimeStatistics: { date: number; clockTime: number }[]
  timeCount: number
}

export interface ProjectHours {
  prjInfoName: string
  clockTime: number
}

export interface ProjectHourPage extends PageResult<ProjectHours> {
  /** The hours of all pages. */
  sum1: number
}
