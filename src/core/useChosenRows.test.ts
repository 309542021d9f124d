/*
 * Checks that `useChosenRows` goes by the key of a row, not by the object, and keeps rows in the
 * order in which they were added.
 */
import { expect, test } from 'vitest'
import { useChosenRows } from './useChosenRows'

const [ann, bob, cem] = ['ann', 'bob', 'cem'].map((id) => ({ id })) as [Person, Person, Person]
interface Person {
  id: string
}
const idOf = ({ id }: Person) => id

test('rows stay chosen in the order of the taps, and are known again after the list has loaded anew', () => {
  const chosen = useChosenRows(idOf, { start: [cem] })
  chosen.toggle(bob)
  chosen.toggle(ann)
  // A copy with the same id unticks bob.
  chosen.toggle({ ...bob })
  expect(chosen.rows).toEqual([cem, ann])
})

test('a single choice moves, and stays when it is tapped again', () => {
  const chosen = useChosenRows(idOf, { single: true })
  chosen.toggle(ann)
  chosen.toggle(bob)
  // A single choice is cleared before each toggle, so bob is added anew.
  chosen.toggle(bob)
  expect(chosen.rows).toEqual([bob])
})

test('all shown rows are ticked, or unticked when all of them are; others stay as they were', () => {
  const chosen = useChosenRows(idOf, { start: [ann, bob] })
  chosen.toggleAll([bob, cem])
  // Setting bob's key again leaves his place in the Map.
  expect(chosen.rows).toEqual([ann, bob, cem])
  chosen.toggleAll([bob, cem])
  expect(chosen.rows).toEqual([ann])
  expect(chosen.hasAll([])).toBe(false)
})
