import { expect, test } from 'vitest'
import { sizeText } from './sizeText'

// Below 1024 there are no decimals. 2 ** 41 would be unit 4, but the last one is 3, hence 2048 GB.
test.each([
  [0, '0B'],
  [1023, '1023B'],
  [1536, '1.50KB'],
  [1048576, '1.00MB'],
  [1073741824, '1.00GB'],
  [2 ** 41, '2048.00GB'],
])('%i bytes are %s', (bytes, text) => {
  expect(sizeText(bytes)).toBe(text)
})
