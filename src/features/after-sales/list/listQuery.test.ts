/*
 * Checks what is sent for given picks: no change keeps the preset ownership 1, an emptied one
 * becomes 0, and types follow the order of the list, not of the picks.
 */
import { expect, test } from 'vitest'
import { withPicks } from '@/components/screen'
import { newListQuery, sentQuery } from './listQuery'

test.each([
  [{}, { prjOwnership: 1, prjType: '' }],
  [{ prjOwnership: [] }, { prjOwnership: 0, prjType: '' }],
  [
    { prjOwnership: [2], prjType: ['5', '3'] },
    { prjOwnership: 2, prjType: '3,5' },
  ],
])('what is picked as %j is asked for as %j', (picks, sent) => {
  const query = newListQuery()
  expect(sentQuery({ ...query, groups: withPicks(query.groups, picks) })).toMatchObject(sent)
})
