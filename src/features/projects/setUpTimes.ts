import { dayText, daysAgo, monthsAgo, plainDay } from '@/core/dates'

/** When projects were set up, seen from today: the text of the choice, and its first day. */
export const setUpTimes = [
  { text: '今日', start: (today: Date) => plainDay(today) },
  { text: '近一周', start: (today: Date) => dayText(daysAgo(6, today)) },
  { text: '近三十天', start: (today: Date) => plainDay(monthsAgo(1, today)) },
  { text: '近一年', start: (today: Date) => plainDay(monthsAgo(12, today)) },
  { text: '近三年', start: (today: Date) => plainDay(monthsAgo(36, today)) },
]

export function setUpRange(text: string | undefined, today = new Date()) {
  const start = setUpTimes.find((time) => time.text === text)?.start(today)
  return start
    ? { searchBeginTime: start, searchEndTime: plainDay(today) }
    : { searchBeginTime: '', searchEndTime: '' }
}
