import type { FormField } from '../records'

export const isRowGroup = ({ layout }: FormField) => layout === 'rowFormItem'

/** Puts a copy of a group behind it, with its values or without. */
export function addCopy(fields: FormField[], index: number, isEmpty = false) {
  const copy = JSON.parse(JSON.stringify(fields[index])) as FormField
  clear(copy, isEmpty)
  fields.splice(index + 1, 0, { ...copy, copy: 'copy' })
  numberGroups(fields)
}

export function removeCopy(fields: FormField[], index: number) {
  fields.splice(index, 1)
  numberGroups(fields)
}

/** Files never go along: deleted in the copy, they would be missing in the original. */
function clear(field: FormField, isEmpty: boolean) {
  if (field.tagIcon === 'upload') Object.assign(field, { defaultValue: [], files: [] })
  if (isEmpty) Object.assign(field, noValue)
  for (const child of field.children ?? []) clear(child, isEmpty)
}

const noValue: Partial<FormField> = {
  defaultValue: null,
  defaultArea: undefined,
  prjName: undefined,
  prjCode: undefined,
  createByName: undefined,
}

/** Numbers are only of use where there are several groups. */
function numberGroups(fields: FormField[]) {
  const groups = fields.filter(isRowGroup)
  groups.forEach((group, index) => (group.labeIndex = groups.length > 1 ? index + 1 : 0))
}

const keys = new WeakMap<FormField, number>()
let lastKey = 0

/** Tells fields apart that share a name: one that moves on the page keeps its messages and its uploads. */
export function keyOf(field: FormField) {
  if (!keys.has(field)) keys.set(field, ++lastKey)
  return keys.get(field)
}
