import { shallowRef } from 'vue'

/** Counts the seconds until an SMS code can be asked for again; `left` is undefined while it can. */
export function useCountdown(seconds: number) {
  const left = shallowRef<number>()
  let timer: ReturnType<typeof setInterval> | undefined

  function stop() {
    clearInterval(timer)
    left.value = undefined
  }

  function start() {
    left.value = seconds
    timer = setInterval(() => (left.value ? left.value-- : stop()), 1000)
  }

  return { left, start, stop }
}
