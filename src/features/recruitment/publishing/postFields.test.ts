/*
 * Follows a published post through `toFields` and `toRequest`, from stored values to the request.
 */
import { expect, test } from 'vitest'
import { toFields, toRequest } from './postFields'

const user = { name: '陈志远', phone: '13800000001' }

test('a published post is sent without its id, with each date as the server takes it', () => {
  const published = {
    id: '7',
    jobTitle: '电工',
    recruitmentQuota: 0,
    telephone: '02158881234',
    startTime: '2026/03/05',
    deadline: '2026-03-01 00:00:00',
    dispatchStatus: 2,
  } as const
  const fields = { ...toFields('9', user, published), endTime: '2026-03-09' }
  // The published quota of 0 is falsy, so `toFields` drops it and the default null stays.
  expect(fields.recruitmentQuota).toBeNull()
  const request = toRequest(fields)
  expect(request).toMatchObject({
    prjInfoId: '9',
    contactName: '陈志远',
    telephone: '02158881234',
    startTime: '2026/03/05',
    endTime: '2026/03/09',
    deadline: '2026-03-01',
    dispatchStatus: 2,
  })
  // `id` is not among the form's fields, so the filter in `toFields` leaves it out.
  expect(request).not.toHaveProperty('id')
})
