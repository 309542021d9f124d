/*
 * Compares the picture table with the list of drawn files, and checks which picture a project code
 * gets.
 */
import { expect, test } from 'vitest'
import { files } from '../../pictures/list'
import { imageTable, projectTypePictures } from './pictures'

test('every picture of the table is drawn', () => {
  // The list names files without the '?time=' that ends the table's paths.
  const missing = Object.values(imageTable).filter(
    (path) => !files.has(`public${path.replace('?time=', '')}`),
  )
  expect(missing).toEqual([])
})

test('every icon has a colour of the palette', () => {
  expect([...files].filter(([, svg]) => svg.includes('undefined')).map(([path]) => path)).toEqual([])
})

// Code 15 and a missing code have no entry, so both fall back.
test.each([
  [3, 'pipelineRepair'],
  ['3', 'pipelineRepair'],
  [13, 'shipEpoxy'],
  [15, 'otherRepair'],
  [undefined, 'otherRepair'],
] as const)('a project of type %s shows the picture %s', (code, key) => {
  expect(projectTypePictures(code)).toBe(imageTable[key])
})
