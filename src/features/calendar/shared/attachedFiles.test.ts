/*
 * Checks that isPdf goes by the extension where there is one, else by the end of the name.
 */
import { expect, test } from 'vitest'
import { isPdf } from './attachedFiles'

test.each([
  ['REPORT.PDF', undefined, true],
  ['方案', 'pdf', true],
  ['方案', '.PDF', true],
  ['pdf-list.exe', undefined, false],
  ['pdf封面.jpg', 'jpg', false],
])('%s with extension %s is a document: %s', (name, extension, is) =>
  expect(isPdf({ id: '1', name, extension })).toBe(is),
)
