/*
 * Pins down which steps a worker is offered, what holds a step back, and when answering or
 * clocking is refused. Texts are compared literally, so new wording in `workDayRules` has to be
 * carried over here.
 */
import { expect, test } from 'vitest'
import { clockRefusals, missingFor, stepsOf, waitsForAnswer } from './workDayRules'

/**
 * The defaults describe a main operator who has accepted, so the table below varies the state
 * alone.
 */
const textsOf = (planStatus: string, orderStatus = '1', isMain = true) =>
  stepsOf({ planStatus, orderStatus, isMain }).map(({ text }) => text)

// States 1, 7 and 9 have no entry in `steps`; they must still give an empty list, not undefined.
test.each([
  ['1', []],
  ['2', ['出发']],
  ['3', ['抵达施工地']],
  ['4', ['开始施工']],
  ['5', ['暂停', '施工完成']],
  ['6', ['继续施工', '报验完成']],
  ['7', []],
  ['8', ['继续施工']],
  ['9', []],
])('the main operator of an order in state %s can do %j', (planStatus, texts) => {
  expect(textsOf(planStatus)).toEqual(texts)
})

test('nobody moves an order who is not its main operator, or has not accepted it', () => {
  expect(textsOf('5', '1', false)).toEqual([])
  for (const orderStatus of ['0', '2', '4', '5']) expect(textsOf('5', orderStatus)).toEqual([])
  expect(textsOf('5', '3')).toHaveLength(2)
})

test('whoever has not answered can do so until the order is finished', () => {
  expect(waitsForAnswer({ orderStatus: '0', planStatus: '5' })).toBe(true)
  expect(waitsForAnswer({ orderStatus: '0', planStatus: '7' })).toBe(false)
  expect(waitsForAnswer({ orderStatus: '1', planStatus: '1' })).toBe(false)
})

const nothingDone = {
  prjStatus: '2',
  planStatus: '4',
  beginExamineStatus: 2,
  buildStatus: 0,
  hardnessStatus: 0,
  clockInStatus: 0,
} as const
// Each row overrides `nothingDone`, whose order is in state 4. Below 5 a project in '3' blocks the
// step; the last row raises the order to 8, and the same project no longer does.
test.each([
  ['3', {}, '出发检查未完成'],
  ['3', { beginExamineStatus: 3 as const }, undefined],
  ['4', {}, undefined],
  ['5', {}, undefined],
  ['8', {}, undefined],
  ['6', {}, '工艺信息未完成'],
  ['6', { buildStatus: 1 as const }, '硬度信息未完成'],
  ['6', { buildStatus: 1 as const, hardnessStatus: 1 as const }, undefined],
  ['7', {}, '需要签出才能报验完成'],
  ['7', { clockInStatus: 1 as const }, '需要签出才能报验完成'],
  ['7', { clockInStatus: 2 as const }, undefined],
  ['8', { prjStatus: '4' }, '项目需要在【施工中】才能继续'],
  ['5', { prjStatus: '3' }, '项目需要在【施工中】才能继续'],
  ['5', { prjStatus: '3', planStatus: '8' }, undefined],
])('the step to %s with %o lacks %s', (planStatus, done, missing) => {
  // The first `planStatus` is the state aimed at, the one in the second argument the present
  // state.
  expect(missingFor({ text: '继续', planStatus }, { ...nothingDone, ...done })).toBe(missing)
})

test('a project that rests, an order that is finished, and one refused or closed forbid clocking', () => {
  expect(clockRefusals({ prjStatus: '2', planStatus: '5', orderStatus: '3' })).toEqual([])
  // Order status '4' doesn't count as out, so two reasons come back and not three.
  expect(clockRefusals({ prjStatus: '4', planStatus: '7', orderStatus: '4' })).toEqual([
    '项目需要在【施工中】才能打卡',
    '派工单在【报验完成】不能打卡',
  ])
  for (const orderStatus of ['2', '5'])
    expect(clockRefusals({ prjStatus: '2', planStatus: '5', orderStatus })).toHaveLength(1)
})
