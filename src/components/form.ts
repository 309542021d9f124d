import type { InjectionKey } from 'vue'

export interface FormRule {
  required?: boolean
  pattern?: RegExp
  /** Says whether the value will do. */
  validator?(value: unknown): boolean
  errorMessage: string
}

/** The rule of a row that must be filled in: "名称不能为空". */
export const notEmpty = (label: string): FormRule => ({ required: true, errorMessage: `${label}不能为空` })

/** What a form knows of its rows, and a row of its form. */
export interface FormContext {
  valueOf: (name: string) => unknown
  rows: Set<{ validate: () => boolean; clearValidate: () => void }>
  /** Of the rows that have none of their own. */
  labelWidth?: string
}

export const formKey: InjectionKey<FormContext> = Symbol('form')
/** What the field in a row knows of it; the id ties the row's label to the field. */
export const fieldKey: InjectionKey<{ id: string; readonly label: string }> = Symbol('field')

const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || isEmptyList(value)
const isEmptyList = (value: unknown) => Array.isArray(value) && !value.length

/** The message of the first rule that the value breaks. An empty value breaks only "required". */
export function findError(value: unknown, rules: FormRule[]): string {
  const broken = rules.find(({ required, pattern, validator }) => {
    if (isEmpty(value)) return required
    return pattern?.test(String(value)) === false || validator?.(value) === false
  })
  return broken?.errorMessage ?? ''
}
