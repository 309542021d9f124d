import type { FormContent } from '../records'

/** Reads the definition of a form. A text that is none gives a form without fields. */
export function readContent(text = ''): FormContent {
  try {
    const content = JSON.parse(text) as FormContent | null
    return Array.isArray(content?.fields) ? content : { fields: [] }
  } catch {
    return { fields: [] }
  }
}
