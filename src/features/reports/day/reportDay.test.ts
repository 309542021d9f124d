/*
 * Checks how plans and executions are paired, and which part of a pair a user may write. The
 * second test runs each case through `rightsOf` and then `writablePart`, so period, mode,
 * authority and authorship are tested together.
 */
import { expect, test } from 'vitest'
import type { ReportDetail, ReportEvaluation, ReportTemplate, WorkReport } from '../records'
import { rightsOf, toPairs, writablePart } from './reportDay'
import type { ReportDay, ViewMode } from './reportDay'

/**
 * The cast lets a test name only the fields it relies on.
 */
const entry = (id: string, fields: Partial<ReportDetail> = {}) => ({ id, ...fields }) as ReportDetail

test('a plan takes one execution; what is left over stands alone', () => {
  const pairs = toPairs([
    entry('alone', { detailType: 1 }),
    entry('first', { detailType: 2 }),
    entry('done', { detailType: 1, planId: 'second' }),
    entry('again', { detailType: 1, planId: 'second' }),
    entry('second'),
  ])
  // Pairs with plans come first, in the order of the plans. "done" precedes "again", so it takes
  // "second", and "again" is left over although it names the same plan.
  expect(pairs.map(({ plan, execution }) => [plan?.id, execution?.id])).toEqual([
    ['first', undefined],
    ['second', 'done'],
    [undefined, 'alone'],
    [undefined, 'again'],
  ])
})

/**
 * One evaluation, even an empty one, closes the report to executions, because only the length of
 * the list counts.
 */
const evaluated = { evaluates: [{} as ReportEvaluation] }
const open = { evaluates: [] as ReportEvaluation[] }
const cases: [string, ViewMode, 1 | 2, Partial<ReportDay>, string | undefined][] = [
  ['a day to come', '1', 1, {}, 'plan'],
  ['a week to come', '1', 2, {}, undefined],
  ['the open day', '1', 1, { hasBegun: true, report: open as WorkReport }, 'execution'],
  ['a closed day', '1', 1, { hasBegun: true, isClosed: true, report: open as WorkReport }, undefined],
  ['an evaluated day', '1', 1, { hasBegun: true, report: evaluated as WorkReport }, undefined],
  ['the open day of another user', '2', 1, { hasBegun: true, report: open as WorkReport }, undefined],
  ['a day to come of another user, to comment', '2', 1, { authority: 1 }, undefined],
  ['a day to come of another user, to plan', '3', 1, { authority: 2 }, 'plan'],
]
test.each(cases)('%s, in mode %s, by template type %s', (_, mode, type, found, part) => {
  const day: ReportDay = { entries: [], hasBegun: false, isClosed: false, authority: 0, ...found }
  const rights = rightsOf(day, { type } as ReportTemplate, mode)
  const of = (createBy: string) => writablePart({ plan: entry('plan', { createBy }) }, rights, 'me')
  expect(of('me')).toBe(part)
  // Only plans are bound to their author; the right to executions holds whoever wrote the plan.
  expect(of('another')).toBe(part === 'plan' ? undefined : part)
})
