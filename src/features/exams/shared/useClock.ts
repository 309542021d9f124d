import { ref } from 'vue'
import { onHide, onShow } from '@/phone/pages'

/** The time, second by second while the page is shown. */
export function useClock() {
  const now = ref(Date.now())
  let timer: ReturnType<typeof setInterval> | undefined
  const tick = () => (now.value = Date.now())
  const stop = () => clearInterval(timer)
  onShow(() => {
    stop()
    tick()
    timer = setInterval(tick, 1000)
  })
  onHide(stop)
  return now
}
