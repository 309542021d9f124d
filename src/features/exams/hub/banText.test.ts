/*
 * Checks the text for a ban on weekdays, which leaves whole days free, and for one on all seven
 * days, which leaves none.
 */
import { expect, test } from 'vitest'
import { banText } from './banText'

test.each([
  {
    weekDays: [1, 2, 3, 4, 5],
    lines: ['星期一、星期二、星期三、星期四、星期五', '18:00-08:00', '和星期天、星期六全天'],
  },
  { weekDays: [0, 1, 2, 3, 4, 5, 6], lines: ['每天', '18:00-08:00'] },
])('a ban from 08:00 to 18:00 on the days $weekDays', ({ weekDays, lines }) => {
  const text = banText({ weekDays, startTime: '08:00', endTime: '18:00' })
  expect(text.split('\n')).toEqual(['当前时间可不学习', '可学习时间段:', ...lines])
})
