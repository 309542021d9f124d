/*
 * Turns a flat list of account entries into months that hold days, and gives the texts and date
 * ranges that go with them. Grouping makes one pass and looks up the month, then the day in it,
 * adding either when it is missing. The periods are a table of functions that get today's date, so
 * a range is worked out when it is asked for and not when the module loads.
 */
import { dayText, daysAgo, monthsAgo, plainDay } from '@/core/dates'
import { formatMoney } from '@/core/money'
import type { StatementEntry, StatementFilter } from '../records'

export interface DayGroup {
  /** Of the month: "05". */
  day: string
  /**
   * Taken from the day's first entry; empty when its code is not in `weekdays`.
   */
  weekday: string
  entries: StatementEntry[]
}

interface MonthGroup {
  month: string
  days: DayGroup[]
}

const weekdays: Record<string, string> = {
  Mon: '周一',
  Tue: '周二',
  Wed: '周三',
  Thu: '周四',
  Fri: '周五',
  Sat: '周六',
  Sun: '周日',
}

/** Months and their days, in the order of their first entries. */
export function groupEntries(entries: StatementEntry[]) {
  // Hides the module's function `months` inside this function.
  const months: MonthGroup[] = []
  for (const entry of entries) {
    // "2026-12-05 18:00:00" gives "05"; a shorter time gives an empty text, which is a group like
    // any other.
    const day = entry.createTime.slice(8, 10)
    const month = found(months, ({ month: key }) => key === entry.month, { month: entry.month, days: [] })
    const weekday = weekdays[entry.circumference] ?? ''
    // `found` returns the very object that is in the list, so the push reaches the result also
    // when the day has just been added.
    found(month.days, (group) => group.day === day, { day, weekday, entries: [] }).entries.push(entry)
  }
  return months
}

/** The group that fits; without one the new group, which is added. */
function found<Group>(groups: Group[], fits: (group: Group) => boolean, added: Group) {
  const group = groups.find(fits)
  if (!group) groups.push(added)
  return group ?? added
}

/** Only income has a sign. */
export const signedAmount = ({ typeCode, changeMoney }: Pick<StatementEntry, 'typeCode' | 'changeMoney'>) =>
  (typeCode === 0 ? '+' : '') + formatMoney({ value: changeMoney })

/** "2026-12" as 2026年12月 */
export const monthText = (month: string) => `${month.slice(0, 7).replace('-', '年')}月`

type Period = Pick<StatementFilter, 'startTime' | 'endTime'>

/**
 * With a count of 0 the start and the end are both today.
 */
const months = (count: number) => (today: Date) => ({
  startTime: plainDay(monthsAgo(count, today)),
  endTime: plainDay(today),
})

export const periods: { text: string; value: string; of: (today: Date) => Period }[] = [
  { text: '今日', value: 'today', of: months(0) },
  {
    text: '近一周',
    value: 'week',
    // Six days back and today make seven: on 2027-01-15 the week starts on 2027-01-09.
    of: (today) => ({ startTime: dayText(daysAgo(6, today)), endTime: dayText(today) }),
  },
  { text: '近一个月', value: 'month', of: months(1) },
  { text: '近三个月', value: 'threeMonths', of: months(3) },
  { text: '近六个月', value: 'sixMonths', of: months(6) },
]

/**
 * `value` must be one of the table's values, since an unknown one throws here. The default for
 * `today` is made anew at each call.
 */
export const periodOf = (value: string, today = new Date()) =>
  periods.find((period) => period.value === value)!.of(today)
