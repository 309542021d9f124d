import type { FormDataItem, FormField } from '../records'

/** What the server gets of a form: its fields in their order, those of a group within it. */
export const flatList = (fields: FormField[]): FormDataItem[] =>
  fields.map(({ layout, label, children, asSummary = false, required, tagIcon, ...field }) =>
    children
      ? { layout, label, children: flatList(children) }
      : { label, layout, asSummary, required, defaultValue: toValue({ tagIcon, ...field }), tagIcon },
  )

function toValue({ tagIcon, defaultValue, precision }: Omit<FormField, 'children'>) {
  if (defaultValue === undefined || defaultValue === '') return null
  if (tagIcon !== 'amount' || defaultValue === null || Number.isNaN(Number(defaultValue))) return defaultValue
  return Number(defaultValue).toFixed(precision || 2)
}
