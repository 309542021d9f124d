import { readJson } from '@/core/readJson'
import type { FormContent } from '../records'

/** Reads the definition of a form. A text that is none gives a form without fields. */
export function readContent(text?: string): FormContent {
  const content = readJson<FormContent>(text)
  return Array.isArray(content?.fields) ? content : { fields: [] }
}
