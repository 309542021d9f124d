/*
 * Checks which vehicles of a form count as coming, and that one incomplete vehicle among them
 * holds back the whole list.
 */
import { expect, test } from 'vitest'
import { comingVehicles, newVehicle } from './vehicles'

const companion = { userId: '4', userName: '赵小磊', mobilePhone: '' }
const complete = { carNumber: '浙L12345', emissionType: '1', carDriverName: '王建国' }

// The last column is the number of coming vehicles, or undefined when the list is refused. A
// companion alone makes a vehicle touched, and so incomplete.
test.each([
  ['the first alone', [complete], 1],
  ['untouched ones stay away', [complete, {}, {}], 1],
  ['the third without a second', [complete, {}, complete], 2],
  ['an empty first one', [{}, complete], undefined],
  ['a first one without a standard', [{ ...complete, emissionType: '' }], undefined],
  ['a plate without a driver', [complete, { carNumber: '浙L54321' }], undefined],
  ['only somebody who comes along', [complete, {}, { addCarPeopleInputs: [companion] }], undefined],
])('%s', (_, [first, ...others], count) => {
  const vehicle = (fields = {}) => ({ ...newVehicle(), ...fields })
  expect(comingVehicles([vehicle(first), ...others.map(vehicle)])?.length).toBe(count)
})
