/*
 * Plays texts key by key through the typing rules for temperature and humidity, then compares
 * pairs of limits. `typeKeys` carries value and length limit from one key to the next, so a row
 * tests the whole way to its text.
 */
import { expect, test } from 'vitest'
import { isReversed, typeHumidity, typeTemperature } from './limits'
import type { Limit, Typed } from './limits'

/** Types key by key, as far as the field takes them. */
function typeKeys(keys: string, type: (text: string, maxlength?: number) => Typed) {
  let field: Typed = { value: '' }
  for (const key of keys) {
    // A number put in for the user, such as 200, must become text again before the next key is
    // appended.
    const text = String(field.value ?? '')
    if (text.length < (field.maxlength ?? Infinity)) field = type(text + key, field.maxlength)
  }
  return field.value
}

// "2505" turns into the number 200 at "250", with room for 3 characters, so the last 5 is dropped.
test.each<[string, Limit]>([
  ['25.55', '25.5'],
  ['5.55', '5.5'],
  ['-5.55', '-5.5'],
  ['-25.55', '-25.5'],
  ['-100', '-100'],
  ['2505', 200],
  ['00', 1],
  ['-101', 0],
])('a temperature typed as %s is %s', (keys, expected) => {
  expect(typeKeys(keys, typeTemperature)).toBe(expected)
})

test('a highest temperature that is too low is emptied', () => {
  expect(typeKeys('-101', (text, maxlength) => typeTemperature(text, maxlength, ''))).toBe('')
})

// "101" empties the field, so the last key of "1015" starts a new text, "5".
test.each<[string, Limit]>([
  ['65.55', '65.5'],
  ['100', '100'],
  ['1015', '5'],
  ['00', ''],
  ['-5', 0],
])('a humidity typed as %s is %s', (keys, expected) => {
  expect(typeKeys(keys, typeHumidity)).toBe(expected)
})

// Limits compare as numbers: as texts, "9" would come after "10". An empty side is never reversed,
// though `Number('')` is 0 and 5 >= 0.
test.each<[Limit, Limit, boolean]>([
  ['9', '10', false],
  ['10', '10', true],
  [0, '-5', true],
  [null, 5, false],
  [5, '', false],
])('%s to %s is reversed: %s', (lower, upper, expected) => {
  expect(isReversed(lower, upper)).toBe(expected)
})
