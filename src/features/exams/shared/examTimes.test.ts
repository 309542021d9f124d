/*
 * Pins down the borders between the phases of an exam and the texts for durations and times.
 */
import { expect, test } from 'vitest'
import { clockText, getStatus, timeLine, timeUsed } from './examTimes'

const exam = { status: 0, startTime: '2026-03-05 14:00:00', endTime: '2026-03-05 15:30:00' }

// The borders belong to the later phase: at 13:30:00 exactly 30 minutes are left, which already
// counts as soon, and at 15:30:00 the exam is over.
test.each([
  { now: '13:29:59', text: '未开始' },
  { now: '13:30:00', text: '即将开始' },
  { now: '14:00:00', text: '进行中' },
  { now: '15:29:59', text: '进行中' },
  { now: '15:30:00', text: '已结束' },
  { now: '14:30:00', status: 1, text: '停考' },
])('an exam from 14:00 to 15:30 at $now: $text', ({ now, status = 0, text }) => {
  // Without a zone the time is read as local time.
  expect(getStatus({ ...exam, status }, new Date(`2026-03-05T${now}`).getTime()).text).toBe(text)
})

test('durations keep all their hours, and cut what is less than a second', () => {
  // 125,999 ms are cut to 125 seconds, not rounded to 126.
  expect([clockText(125_999), clockText(100 * 3600_000)]).toEqual(['00:02:05', '100:00:00'])
})

test.each([
  { updateTime: '2026-03-05 14:02:05', text: '02:05' },
  { updateTime: '2026-03-05 15:02:05', text: '01:02:05' },
  { updateTime: undefined, text: '- : -' },
])('who began at 14:00 and last answered at $updateTime took $text', ({ updateTime, text }) => {
  // Hours appear only once there are any.
  expect(timeUsed({ startTime: exam.startTime, updateTime })).toBe(text)
})

test('the time of an exam', () => {
  expect(timeLine(exam.startTime, exam.endTime)).toBe('03-05 14:00-15:30')
  expect(timeLine(exam.startTime)).toBe('')
})
