import { isRowGroup } from '../form/rowGroups'
import type { FormField, FormulaToken } from '../records'
import { express, plainNumber } from './express'
import type { Result } from './express'

/** Gives the number that a formula reads for a field, as text. */
type Read = (key: string) => string

/** Works out the formula fields of a form in their order: one that reads another one has to stand behind it. */
export function computeFormulas(fields: FormField[]) {
  for (const entry of fields) {
    if (!isRowGroup(entry)) compute(entry, readTotal(fields))
    else for (const field of entry.children ?? []) compute(field, readInGroup(fields, entry))
  }
}

function compute(field: FormField, read: Read) {
  if (field.type !== 'calculate') return
  try {
    const pieces = (field.expression ?? []).map((token) => toPiece(token, read))
    field.defaultValue = toMoney(express.expressfind(pieces.join('')))
  } catch {
    // The totals behind it must not keep what they were.
    field.defaultValue = ''
  }
}

function toPiece(token: FormulaToken, read: Read) {
  if (typeof token === 'object') return read(token.vModel)
  return String(token).replace('×', '*').replace('÷', '/')
}

/** From the top of the form, a field of a group counts with all its copies. */
const readTotal =
  (fields: FormField[]): Read =>
  (key) => {
    const [group, inner] = key.split('.')
    if (!inner) return total(valuesOf(fields, key))
    const copies = fields.filter(({ vModel }) => vModel === group)
    return onlyNumber(total(copies.flatMap(({ children = [] }) => valuesOf(children, inner))))
  }

/** In a group, a field of that group is the one of the same copy. */
const readInGroup =
  (fields: FormField[], { children = [] }: FormField): Read =>
  (key) => {
    const inner = key.split('.')[1]
    if (!inner) return total(valuesOf(fields, key).slice(-1))
    return onlyNumber(total(valuesOf(children, inner).slice(-1)))
  }

const valuesOf = (fields: FormField[], key: string) =>
  fields
    .filter(({ vModel, defaultValue }) => vModel === key && (defaultValue ?? null) !== null)
    .map(({ defaultValue }) => Number(defaultValue))

const total = (values: number[]) => (values.length ? plainNumber(values.reduce(express.add)) : '')
const onlyNumber = (text: string) => (text === 'NaN' ? '' : text)

function toMoney(result: Result) {
  if (result === null || result === '') return result
  const amount = Number(result)
  // By way of the decimal text: 1.005 * 100 is 100.49999999999999 in binary.
  const cents = Math.round(Number(`${plainNumber(Math.abs(amount))}e2`))
  return ((Math.sign(amount) * cents) / 100).toFixed(2)
}
