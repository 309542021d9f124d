import { expect, test } from 'vitest'
import { equipmentOf } from './equipmentCode'

test.each([
  ['id=12&type=3', '12'],
  ['TYPE=3&place=A&ID=12', '12'],
  ['id=12&type=2', undefined],
  ['id=12', undefined],
  ['type=3', undefined],
  ['https://example.com/?id=12&type=3', undefined],
])('the code %s stands on equipment %s', (code, id) => {
  expect(equipmentOf(code)).toBe(id)
})
