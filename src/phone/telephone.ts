import { withoutWarning } from './unload'

const openApp = (address: string) => withoutWarning(() => (location.href = address))

/** Opens the phone's dialler with a number. */
export const dial = (number: string) => openApp(`tel:${number}`)

/** Opens the phone's messages with a text, for which the user chooses who gets it. */
export const composeMessage = (text: string) =>
  // Android wants the "?", and iOS the "&".
  openApp(`sms:?&body=${encodeURIComponent(text)}`)
