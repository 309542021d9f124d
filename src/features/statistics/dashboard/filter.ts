/*
 * Keeps a period and a filter as plain data and derives from them both the texts that people read
 * and the query fields that are sent, so that the two come from the same values.
 */
import type { CountQuery, PeriodQuery } from './records'

export interface Period {
  year: string
  /** "1" to "12"; "" for the whole year. */
  month: string
}

export const thisYear = (): Period => ({ year: String(new Date().getFullYear()), month: '' })

/**
 * An empty month makes the inner part "" as well: year "2026" with month "5" gives "2026年5月", with
 * month "" it gives "2026年".
 */
export const periodText = ({ year, month }: Period) => `${year}年${month && `${month}月`}`

export interface CountFilter {
  period: Period
  /** Several can't be chosen, none can. */
  ownership?: string
  types: string[]
}

export const usualFilter = (): CountFilter => ({ period: thisYear(), ownership: '1', types: [] })

export const ownerships = [
  { text: '我的项目', chip: '我的项目', value: '1' },
  { text: '公司项目', chip: '公司的项目', value: '2' },
]
export const projectTypes = [
  { text: '工业维修', value: '1' },
  { text: '专项施工', value: '2' },
  { text: '其他业务', value: '99' },
]

/** What is filtered, in a few words each. */
export const chipsOf = ({ ownership, types }: CountFilter) => [
  ...ownerships.filter(({ value }) => value === ownership).map(({ chip }) => chip),
  ...projectTypes.filter(({ value }) => types.includes(value)).map(({ text }) => text),
]

export const toPeriodQuery = ({ year, month }: Period): PeriodQuery => ({
  dateTimeYear: year,
  dateTimeMonth: month,
})

/**
 * An undefined `ownership` goes out as 999, which asks for all. Types "1" and "99" become "1,99";
 * an empty list becomes "".
 */
export const toCountQuery = ({ period, ownership, types }: CountFilter): CountQuery => ({
  ...toPeriodQuery(period),
  prjOwnership: ownership ?? 999,
  prjType: types.join(','),
})
