/** The rule of a field that can't stay empty. */
export const required = (label: string) => ({ required: true, errorMessage: `${label}不能为空` })
