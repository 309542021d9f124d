import { shallowRef } from 'vue'

/** False while the user is in another app. The camera or a chooser that this app has opened belongs to it. */
export const isInApp = shallowRef(true)

let opened = 0

document.addEventListener('visibilitychange', () => {
  if (document.visibilityState === 'visible') isInApp.value = true
  else if (!opened) isInApp.value = false
})

/** Runs what shows a part of the phone over the app. */
export async function withinApp<Result>(show: () => Promise<Result>) {
  opened++
  try {
    return await show()
  } finally {
    opened--
  }
}
