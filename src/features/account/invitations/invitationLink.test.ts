/*
 * Checks that an account is put into the link as URL-safe base64 of its UTF-8 bytes, without
 * padding.
 */
import { expect, test } from 'vitest'
import { invitationLink } from './invitationLink'

test.each([
  ['100001', 'MTAwMDAx'],
  ['a~?b>>', 'YX4_Yj4-'],
  ['王1', '546LMQ'],
  [undefined, ''],
])('the account %s stands in the link without signs that mean something there', (account, encoded) => {
  expect(invitationLink('https://a.cn/join', account)).toBe(`https://a.cn/join?userId=${encoded}`)
})
