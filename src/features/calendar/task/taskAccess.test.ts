/*
 * Checks what modeOf lets a user do with a task and which reports reportsFor shows, on tasks built
 * by two small helpers. The time is passed in, so no result depends on when the tests run.
 */
import { expect, test } from 'vitest'
import type { TaskPerson, WorkTimeTask } from '../records'
import { modeOf, reportsFor } from './taskAccess'

const [creator, worker, reader] = ['1', '2', '3']
const before = new Date('2026-03-05T08:00')
/**
 * Exactly the startTime of the task: modeOf compares with <=, so it has begun at this very moment.
 */
const after = new Date('2026-03-05T08:30')

/**
 * Without a time there is no report, which is what lets a participant still execute the task.
 */
const person = (userId: string, time?: string, readers: string[] = []): TaskPerson => ({
  id: `entry ${userId}`,
  userId,
  report: time
    ? {
        id: userId,
        content: '',
        status: 1,
        createTime: time,
        attachments: [],
        likeCount: 0,
        liked: false,
        recipientors: readers.map((id) => ({ id, userId: id })),
      }
    : undefined,
})

/**
 * The cast allows leaving out fields that neither function reads.
 */
const task = (executors: TaskPerson[], status: 0 | 1 = 1) =>
  ({ createBy: creator, startTime: '2026-03-05 08:30:00', status, executors }) as WorkTimeTask

test.each([
  ['a draft is changed, whenever it begins', task([], 0), creator, after, 'edit'],
  ['its creator changes what has not begun', task([person(creator)]), creator, before, 'edit'],
  ['a participant waits for the beginning', task([person(worker)]), worker, before, 'view'],
  ['a participant carries it out from then on', task([person(worker)]), worker, after, 'execute'],
  ['a creator who takes part does so, too', task([person(creator)]), creator, after, 'execute'],
  ['a creator who does not looks on', task([person(worker)]), creator, after, 'view'],
  ['one reports once', task([person(worker, '2026-03-05 09:00')]), worker, after, 'view'],
  ['a reader of a report looks on', task([person(worker)]), reader, after, 'view'],
])('%s', (_, shownTask, userId, now, mode) => {
  expect(modeOf(shownTask, userId, now)).toBe(mode)
})

test.each([
  ['the creator reads all reports, the newest first', creator, ['4', worker]],
  ['a participant reads the own one', worker, [worker]],
  ['others read those that they got', reader, ['4']],
])('%s', (_, userId, writers) => {
  // The older report stands first, so the expected order of '4' before '1' proves the sorting; '5'
  // has no report and drops out.
  const shownTask = task([
    person(worker, '2026-03-05 09:00'),
    person('4', '2026-03-05 10:00', [reader]),
    person('5'),
  ])
  expect(reportsFor(shownTask, userId).map((reporter) => reporter.userId)).toEqual(writers)
})
