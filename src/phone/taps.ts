let last: { time: number; x: number; y: number; control: Element; text: string | null } | undefined

/**
 * A quick second tap is meant for what the finger saw. When the first one has moved something else under it, or changed what
 * stands there, it does nothing, and neither does the next before the finger has rested. Nor does it take back a tick.
 */
addEventListener(
  'click',
  (event) => {
    const { timeStamp: time, x, y, detail } = event
    // Clicks of a keyboard, a screen reader or the app itself are no taps.
    if (!detail) return
    const target = event.target as Element
    const tick = target.closest('[role="checkbox"], [role="switch"]')
    // Each tap there is a step, whatever the last one has moved or marked.
    const wheel = target.closest('.van-picker__columns, .van-calendar__body')
    const control = tick ?? wheel ?? target.closest('button, a, [role="button"]') ?? target
    const text = wheel ? '' : control.textContent
    const isQuick = last && time - last.time < 300 && Math.hypot(x - last.x, y - last.y) < 24
    // A label passes its tap on to its control.
    if (isQuick && last!.control.closest('label')?.control === target) return
    if (isQuick && (tick || control !== last!.control || text !== last!.text)) {
      last!.time = time
      event.preventDefault()
      event.stopImmediatePropagation()
    } else last = { time, x, y, control, text }
  },
  { capture: true },
)
