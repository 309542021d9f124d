/** Opens the phone's dialler with a number. */
export function dial(number: string) {
  location.href = `tel:${number}`
}

/** Opens the phone's messages with a text, for which the user chooses who gets it. */
export function composeMessage(text: string) {
  // Android wants the "?", and iOS the "&".
  location.href = `sms:?&body=${encodeURIComponent(text)}`
}
