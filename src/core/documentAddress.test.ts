/*
 * Checks that only web addresses come through, plain or percent-encoded; the lone `%` makes
 * decoding throw, which also gives undefined.
 */
import { expect, test } from 'vitest'
import { documentAddress } from './documentAddress'

const address = 'https://files.example/a.pdf?id=1&kind=2'

test.each([
  [address, address],
  [encodeURIComponent(address), address],
  ['javascript:alert(1)', undefined],
  ['data:text/html,<script>alert(1)</script>', undefined],
  ['https%3A%2F%2Ffiles.example%2F%', undefined],
  ['null', undefined],
  ['', undefined],
])('%s leads to %s', (text, expected) => {
  expect(documentAddress(text)).toBe(expected)
})
