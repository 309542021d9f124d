/*
 * Checks what `plainNumber` strips from a number and what it leaves alone.
 */
import { expect, test, vi } from 'vitest'

// `contacts.ts` reads `navigator.contacts` while it loads, so this must run before the import
// below.
vi.stubGlobal('navigator', {})
vi.mock('./presence', () => ({}))
const { plainNumber } = await import('./contacts')

test.each([
  ['13800000001', '13800000001'],
  ['138 0000-0001', '13800000001'],
  ['+86 (138) 0000 0001', '13800000001'],
  ['8613800000001', '13800000001'],
  ['+49 40 1234567', '+49401234567'],
  ['021-12345678 ', '021-12345678'],
  ['zhang-wei.1', 'zhang-wei.1'],
])('%s is the number %s', (written, number) => {
  expect(plainNumber(written)).toBe(number)
})
