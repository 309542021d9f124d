/*
 * Turns a ban into lines of text about the free times.
 */
import type { PracticeBan } from '../records'

const days = ['星期天', '星期一', '星期二', '星期三', '星期四', '星期五', '星期六']
const namesOf = (numbers: number[]) => numbers.map((day) => days[day]).join('、')

/** Tells who can't study now when they can. */
export function banText(ban?: PracticeBan) {
  const refusal = '当前时间可不学习'
  if (!ban) return refusal
  const { weekDays, startTime, endTime } = ban
  // Weekdays are the indexes of `days`: banning 1 to 5 leaves 0 and 6.
  const freeDays = [...days.keys()].filter((day) => !weekDays.includes(day))
  // The times are swapped: a ban from 08:00 to 18:00 leaves 18:00-08:00.
  return [
    refusal,
    '可学习时间段:',
    freeDays.length ? namesOf(weekDays) : '每天',
    `${endTime}-${startTime}`,
    ...(freeDays.length ? [`和${namesOf(freeDays)}全天`] : []),
  ].join('\n')
}
