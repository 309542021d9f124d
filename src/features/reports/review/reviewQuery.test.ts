/*
 * Checks which filters follow from the picks in the groups, and which sorting follows from a
 * chosen order.
 */
import { expect, test } from 'vitest'
import { withPicks } from '@/components/screen'
import type { ReportTemplate } from '../records'
import { filtersOf, newGroups, orderOf, withTemplates } from './reviewQuery'

const groups = withTemplates(newGroups(), [{ id: '7', name: '日报' } as ReportTemplate], '')
const none = { evaluated: '', templateId: '', startDate: null, endDate: null }

// The periods count today: on 5 March 2026, seven days go back six, to 27 February, and thirty go
// back 29, to 4 February.
test.each([
  [{}, none],
  [
    { status: [2], type: ['7'] },
    { ...none, evaluated: false, templateId: '7' },
  ],
  [
    { status: [1], item: [1] },
    { ...none, evaluated: true, startDate: '2026-03-05', endDate: '2026-03-05' },
  ],
  [{ item: [2] }, { ...none, startDate: '2026-02-27', endDate: '2026-03-05' }],
  [{ item: [3] }, { ...none, startDate: '2026-02-04', endDate: '2026-03-05' }],
])('%o', (picks, filters) =>
  expect(filtersOf(withPicks(groups, picks), new Date(2026, 2, 5))).toEqual(filters),
)

test('who chooses no order keeps the one before', () => {
  // An empty result can be spread over a query without changing its order.
  expect(orderOf('')).toEqual({})
  expect(orderOf(3)).toEqual({ orderField: 'reporter', desc: false })
})
