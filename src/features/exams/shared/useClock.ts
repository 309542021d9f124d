import { ref } from 'vue'
import { whileShown } from '@/core/whileShown'

/** The time, second by second while the page is shown. */
export function useClock() {
  const now = ref(Date.now())
  whileShown(() => (now.value = Date.now()), 1000)
  return now
}
