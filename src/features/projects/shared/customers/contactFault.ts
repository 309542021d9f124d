/**
 * Patterns and checks for contact input; either phone pattern suffices.
 */
const mobile = /^1[345789]\d{9}$/
const landline = /^(0\d{2,3}-)?\d{7,8}$/

export const hasBlank = (name: string) => /\s/.test(name)
export const isPhone = (text: string) => mobile.test(text) || landline.test(text)
