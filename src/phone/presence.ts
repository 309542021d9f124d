import { shallowRef } from 'vue'

/** False while the user is in another app. The camera or a chooser that this app has opened belongs to it. */
export const isInApp = shallowRef(true)

let opened = 0

document.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') isInApp.value = true
  else if (!opened) isInApp.value = false
})

/** While the user answers a part of the phone that the app has opened over itself. */
export async function withinApp<Answer>(answer: Promise<Answer>) {
  opened++
  try {
    return await answer
  } finally {
    opened--
  }
}
