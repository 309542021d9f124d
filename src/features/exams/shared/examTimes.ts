/*
 * Works out the phase of an exam from its status and times, and formats its clock texts.
 * `getStatus` builds on `phaseOf`, and `timeUsed` on `shortClockText`, which shortens what
 * `clockText` returns.
 */
import type { StateText } from '@/components/stateKinds'
import { timeSplice, toDate } from '@/core/dates'
import type { Exam } from '../records'

type Phase = 'suspended' | 'coming' | 'running' | 'over'
type Planned = Pick<Exam, 'status' | 'startTime' | 'endTime'>

/** What an exam is doing, and the milliseconds until that changes. */
export function phaseOf(
  { status, startTime, endTime }: Planned,
  now: number,
): { phase: Phase; left: number } {
  // Comes first, so a suspended exam stays suspended whatever the time.
  if (status === 1) return { phase: 'suspended', left: 0 }
  const [toStart, toEnd] = [startTime, endTime].map((time) => toDate(time).getTime() - now) as [
    number,
    number,
  ]
  // At the very start `toStart` is 0, so the exam is already running; likewise it is over once
  // `toEnd` reaches 0.
  if (toStart > 0) return { phase: 'coming', left: toStart }
  return toEnd > 0 ? { phase: 'running', left: toEnd } : { phase: 'over', left: 0 }
}

const HALF_AN_HOUR = 30 * 60_000

export function getStatus(exam: Planned, now = Date.now()): StateText {
  const { phase, left } = phaseOf(exam, now)
  if (phase === 'suspended') return { text: '停考', kind: 'refused' }
  if (phase === 'running') return { text: '进行中', kind: 'running' }
  if (phase === 'over') return { text: '已结束', kind: 'done' }
  // Only `coming` is left here, so `left` is the time until the start.
  return { text: left <= HALF_AN_HOUR ? '即将开始' : '未开始', kind: 'waiting' }
}

const twoDigits = (part: number) => String(part).padStart(2, '0')

/** A duration as 01:02:05. */
export function clockText(milliseconds: number) {
  const seconds = Math.floor(milliseconds / 1000)
  // 3,725 seconds give 1.03, 2.08 and 5, cut to 01:02:05. Hours have no modulo, so 100 hours stay
  // 100.
  return [seconds / 3600, (seconds / 60) % 60, seconds % 60]
    .map((part) => twoDigits(Math.floor(part)))
    .join(':')
}

/** The same without hours that are none: 02:05. */
export const shortClockText = (milliseconds: number) => clockText(milliseconds).replace(/^00:/, '')

/** When an exam is held: 03-05 08:00-09:30. */
export const timeLine = (start?: string, end?: string, dash = '-') =>
  start && end
    ? `${timeSplice({ time: start, code: 4 })} ${timeSplice({ time: start, code: 6 })}${dash}${timeSplice({ time: end, code: 6 })}`
    : ''

/**
 * Shows a placeholder when either time is missing, also when it is called without an argument.
 */
export const timeUsed = ({ startTime, updateTime }: { startTime?: string; updateTime?: string } = {}) =>
  startTime && updateTime
    ? shortClockText(toDate(updateTime).getTime() - toDate(startTime).getTime())
    : '- : -'
