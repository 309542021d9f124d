import { listFields } from 'virtual:listFields'

/**
 * The server may leave out an empty list altogether: whatever a record lacks is read from here. A copy of the record
 * (`{ ...record }`, JSON) lacks it again, and who adds to a list copies it first.
 */
const lists = [...listFields].map((name) => [name, { value: Object.freeze([]), writable: true }])
const absentLists = Object.defineProperties({}, Object.fromEntries(lists)) as object

/** What the server doesn't have is null there, or a time in the year 1; in the app it is missing, and a list is empty. */
export function received<Value>(value: Value): Value {
  if (Array.isArray(value)) return value.map((item) => (isAbsent(item) ? undefined : received(item))) as Value
  if (!value || typeof value !== 'object') return value
  const fields = Object.entries(value).flatMap(([key, field]) => {
    if (!isAbsent(field)) return [[key, received(field)]]
    return listFields.has(key) ? [[key, []]] : []
  })
  return Object.assign(Object.create(absentLists), Object.fromEntries(fields)) as Value
}

const isAbsent = (value: unknown) =>
  value === null || (typeof value === 'string' && value.startsWith('0001-01-01'))
