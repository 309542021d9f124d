import type { InjectionKey } from 'vue'
import type { FormContent, FormField } from '../records'

/** What the page of a form does for all its fields. */
interface DynamicForm {
  labelPosition: () => NonNullable<FormContent['labelPosition']>
  /** Works out the formula fields. */
  allExpression: () => void
  /** Lets the user pick the project or the company for a field. */
  navigateTo: (field: FormField) => void
}

export const dynamicFormKey: InjectionKey<DynamicForm> = Symbol('dynamic form')
