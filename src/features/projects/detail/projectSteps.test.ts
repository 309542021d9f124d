/*
 * Checks the active step, the half-filled one and the dates for projects in various states,
 * including codes that come as numbers.
 */
import { expect, test } from 'vitest'
import { projectSteps } from './projectSteps'

test.each([
  ['under way', { prjStatus: '1' }, 1, 1],
  ['suspended', { prjStatus: '8', previousState: '1' }, 1, 1],
  ['stopped, by a server that counts', { prjStatus: 6 as never, previousState: 2 as never }, 2, 2],
  ['reworked', { prjStatus: '7' }, 1, -1],
  ['suspended during its rework', { prjStatus: '8', previousState: '7' }, 1, -1],
  ['refused by the customer', { prjStatus: '4' }, 3, 3],
  ['accepted', { prjStatus: '5' }, 5, -1],
])('a project that is %s', (_, state, active, halfWay) => {
  const steps = projectSteps({
    createTime: '2026-03-05 08:00:00',
    actBeginTime: '2026-03-09T08:00:00',
    ...state,
  })
  expect(steps.active).toBe(active)
  // `findIndex` gives -1 when no step is at 50%, as for 7 and 5, which match no step's index.
  expect(steps.list.findIndex(({ schedule }) => schedule === '50%')).toBe(halfWay)
  // Only the first date shows its year; steps without a time stay empty.
  expect(steps.list.map(({ planName }) => planName)).toEqual(['2026.03.05', '03.09', '', '', ''])
})
