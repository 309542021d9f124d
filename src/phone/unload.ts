import { hasInputToLose } from './pages'

let isHarmless = false

/** The browser asks before it loads the app anew, or leaves it, with unsaved input. */
addEventListener('beforeunload', (event) => {
  if (!isHarmless && hasInputToLose()) event.preventDefault()
  isHarmless = false
})

/** For what looks like leaving to the browser and costs no input: another app opens, or the user has agreed. */
export function withoutWarning(leave: () => void) {
  isHarmless = true
  leave()
}
