import { toDate } from '@/core/dates'

/** Whose day a page is about: 王建国 3月5日 */
export function dayTitle(userName = '', date = '') {
  const day = toDate(date)
  return `${userName} ${day.getMonth() + 1}月${day.getDate()}日`.trim()
}
