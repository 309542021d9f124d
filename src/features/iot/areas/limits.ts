/** What a field for a limit holds: a number that was stored or set for the user, the text that was typed, or nothing yet. */
export type Limit = number | string | null | undefined

/** What becomes of a typed text, and how many characters the field takes from then on: one decimal, no more. */
export interface Typed {
  value: Limit
  maxlength?: number
}

/** Where the point stands, counted from 1; 0 without one. */
const pointIn = (text: string) => text.indexOf('.') + 1

/** `tooLow` takes the place of a temperature that no device can be told. */
export function typeTemperature(text: string, maxlength?: number, tooLow: '' | 0 = 0): Typed {
  const number = Number(text)
  if (number > 200) return { value: 200, maxlength: 3 }
  const room = temperatureRoom(text) ?? maxlength
  if (number < -100) return { value: tooLow, maxlength: tooLow === '' ? 4 : room }
  return { value: text === '00' || text === '-00' ? 1 : text, maxlength: room }
}

function temperatureRoom(text: string) {
  const point = pointIn(text)
  if (point === 2) return 3
  if (point === 3 || text.length === 2) return 4
  if (point === 4 || text.length === 3) return 5
  return point === 5 ? 6 : undefined
}

export function typeHumidity(text: string, maxlength?: number): Typed {
  if (Number(text) > 100) return { value: '', maxlength: 3 }
  const point = pointIn(text)
  const room = point === 2 ? 3 : point === 3 || text.length === 2 ? 4 : maxlength
  if (text === '00' || text === '000') return { value: '', maxlength: room }
  return { value: /^-.$/.test(text) ? 0 : text, maxlength: room }
}

/** 0 is a value, too. */
export const isFilled = (limit: Limit) => limit !== undefined && limit !== null && limit !== ''

/** Whether the lower one of two limits is not below the upper one. */
export const isReversed = (lower: Limit, upper: Limit) =>
  isFilled(lower) && isFilled(upper) && Number(lower) >= Number(upper)
