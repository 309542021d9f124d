import { onHide, onShow } from '@/phone/pages'

/** Runs something each time the page is shown, and again and again as long as it is in view. */
export function whileShown(run: () => unknown, milliseconds: number) {
  let timer: ReturnType<typeof setInterval> | undefined
  const stop = () => clearInterval(timer)
  onShow(() => {
    stop()
    run()
    timer = setInterval(run, milliseconds)
  })
  onHide(stop)
}
