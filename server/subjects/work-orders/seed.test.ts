/*
 * Checks the seeded orders of both kinds through a fresh platform's store: no user may have two
 * finished stays that end on the same day.
 */
import { expect, test } from 'vitest'
import { startPlatform } from '../../testClient'

test('in the examples nobody works on an order on a day on which they are at work elsewhere', () => {
  const { clockPairs, epoxyClockLogs, epoxyPlanPersons } = startPlatform().store
  // Who is at work as the platform starts may have begun before midnight.
  const stays = [
    ...clockPairs.list(({ endTime }) => !!endTime),
    ...epoxyClockLogs
      .list({ operateType: 2 })
      .map((log) => ({ userId: epoxyPlanPersons.get(log.planPersonId).userId, endTime: log.operateTime })),
  ]
  // The key is the user and the sign-out date, so a second stay ending that day repeats it and
  // shows up below.
  const days = stays.map(({ userId, endTime }) => `${userId} ${endTime.slice(0, 10)}`)
  expect(days.filter((day, index) => days.indexOf(day) !== index)).toEqual([])
})
