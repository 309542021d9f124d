// @unocss-include
/** The colours that pages name for a text. */
export const textColors = {
  '': '',
  black: 'c-ink',
  bold: 'c-ink',
  gray: 'c-hint',
  green: 'c-theme',
  grey: 'c-hint',
  orange: 'c-wait',
  red: 'c-stop',
}

export type TextColor = keyof typeof textColors
