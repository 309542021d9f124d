import type { FormRule } from '@/components/form'

/** The rule of a row that must be filled in: the message is its label. */
export const filled = (label: string): FormRule => ({ required: true, errorMessage: label })
