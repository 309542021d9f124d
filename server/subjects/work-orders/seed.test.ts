import { expect, test } from 'vitest'
import { startPlatform } from '../../testClient'

test('in the examples nobody works on an order on a day on which they are at work elsewhere', () => {
  const { clockPairs, epoxyClockLogs, epoxyPlanPersons } = startPlatform().store
  const dayOf = (userId: string, time: string) => `${userId} ${time.slice(0, 10)}`
  const epoxyDays = epoxyClockLogs
    .list()
    .map(({ planPersonId, operateTime }) => dayOf(epoxyPlanPersons.get(planPersonId).userId, operateTime))
  // Who is at work as the platform starts may have begun before midnight.
  const days = clockPairs.list(({ endTime }) => !!endTime).map((pair) => dayOf(pair.userId, pair.startTime))
  expect(days.filter((day, index) => days.indexOf(day) !== index || epoxyDays.includes(day))).toEqual([])
})
