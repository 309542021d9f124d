/** Whether one of the texts holds what the user typed. */
export function hasText(texts: string[], searchValue = '') {
  const wanted = searchValue.trim().toLowerCase()
  return !wanted || texts.some((text) => text.toLowerCase().includes(wanted))
}

/** Whether a code is among the chosen ones; who chooses none takes all. */
export const isChosen = (code: string, chosen?: (string | number)[]) =>
  !chosen?.length || chosen.map(String).includes(code)
