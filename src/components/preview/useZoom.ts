import { reactive } from 'vue'

const mostZoom = 4

/**
 * Lets two fingers zoom a picture that fills the width of its frame, and one finger drag it, but not out of view. A drag for
 * which the picture has no room is left to what lies around the frame.
 */
export function useZoom(frame: () => HTMLElement, heightToWidth: () => number) {
  /** How far the picture's centre is from that of the frame, in px. */
  const place = reactive({ x: 0, y: 0, zoom: 1, isHeld: false })
  let last = { x: 0, y: 0, distance: 1, time: 0 }
  /** In px for each ms. */
  let speed = { x: 0, y: 0 }
  let isDrag: boolean | undefined

  const room = () => {
    const { clientWidth: width, clientHeight: height } = frame()
    return {
      x: (width * (place.zoom - 1)) / 2,
      y: Math.max(0, width * heightToWidth() * place.zoom - height) / 2,
    }
  }

  function moveTo(x: number, y: number) {
    const most = room()
    place.x = clamp(x, -most.x, most.x)
    place.y = clamp(y, -most.y, most.y)
  }

  /** Shows all of the picture; of one that is higher than the frame its top. */
  function reset() {
    place.zoom = 1
    moveTo(0, Infinity)
  }

  function read({ touches, timeStamp }: TouchEvent) {
    const { left, top, width, height } = frame().getBoundingClientRect()
    const [first, second = first] = [...touches] as [Touch, Touch?]
    return {
      x: (first.clientX + second.clientX) / 2 - left - width / 2,
      y: (first.clientY + second.clientY) / 2 - top - height / 2,
      distance: Math.hypot(first.clientX - second.clientX, first.clientY - second.clientY) || 1,
      time: timeStamp,
    }
  }

  function hold(event: TouchEvent) {
    if (event.touches.length === 1) isDrag = undefined
    else isDrag ??= true
    last = read(event)
    speed = { x: 0, y: 0 }
    place.isHeld = true
  }

  function drag(event: TouchEvent) {
    // Else the browser takes part in the drag, and drops a tap that follows at once.
    if (event.cancelable) event.preventDefault()
    if (isDrag === false) return
    event.stopPropagation()
    const now = read(event)
    const [x, y] = [now.x - last.x, now.y - last.y]
    if (isDrag === undefined) {
      // A finger is never quite still, and a second one may follow.
      if (Math.hypot(x, y) < 6) return
      const most = room()
      isDrag = Math.abs(x) > Math.abs(y) ? Math.abs(place.x + x) <= most.x : most.y > 0
      if (!isDrag) return
    }
    const zoom = clamp((place.zoom * now.distance) / last.distance, 1, mostZoom)
    const growth = zoom / place.zoom
    place.zoom = zoom
    // What was between the fingers stays there.
    moveTo(now.x + (place.x - last.x) * growth, now.y + (place.y - last.y) * growth)
    const time = Math.max(1, now.time - last.time)
    speed = { x: x / time, y: y / time }
    last = now
  }

  function letGo(event: TouchEvent) {
    if (event.touches.length) return hold(event)
    place.isHeld = false
    if (isDrag && event.timeStamp - last.time < 50) moveTo(place.x + speed.x * 150, place.y + speed.y * 150)
  }

  return {
    place,
    reset,
    touch: { touchstart: hold, touchmove: drag, touchend: letGo, touchcancel: letGo },
  }
}

const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most))
