/** Opens the phone's dialler with a number. */
export function dial(number: string) {
  location.href = `tel:${number}`
}
