/*
 * Checks which texts are masked and which come back unchanged or as bare stars.
 */
import { expect, test } from 'vitest'
import { Desensitized } from './desensitized'

test.each([
  ['13812345678', '138****5678'],
  ['19912345678', '199****5678'],
  ['15412345678', '15412345678'],
  ['138123456789', '138123456789'],
  ['021-5555', '021-5555'],
  ['', '***'],
  [null, '***'],
])('the phone number %s is shown as %s', (phone, text) => {
  expect(Desensitized.desensitizedPhone(phone)).toBe(text)
})

// Twelve characters less 4 and 4 leave four stars; with eight nothing would be hidden, so all is
// replaced. A `back` of -1 adds a star.
test.each([
  ['622212345678', 4, 4, '6222****5678'],
  ['62225678', 4, 4, '***'],
  [null, 4, 4, '***'],
  ['欧阳小明', 1, 2, '欧*小明'],
  ['张三', 1, 0, '张*'],
  ['张', 1, -1, '张*'],
])('%s with %d and %d is shown as %s', (text, front, back, shown) => {
  expect(Desensitized.desensitizedCommon(text, front, back)).toBe(shown)
})
