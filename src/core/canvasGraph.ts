/**
 * Draws a ring chart on a canvas that is already in the document. The slices are laid end to end
 * as full sectors from the centre, each followed by its label line, and a white disc painted last
 * turns the pie into a ring. The slices' shares are used as they come, so they must add up to 1
 * for a closed ring. The helpers share one context, whose font and baseline are set once before
 * the loop.
 */
interface Slice {
  /** Share of the whole, from 0 to 1. */
  value: number
  color: string
  /** The label. */
  money: string
}

interface Point {
  x: number
  y: number
}

interface CanvasGraph {
  canvasID: string
  data: Slice[]
  width?: number
  height?: number
  /**
   * The ring fills only part of this: with the default of 100 it lies between 30 and 50 px from
   * the centre, which leaves room for labels.
   */
  radius?: number
}

/** From a slice's rim to the elbow of its line, across and up or down. */
const ELBOW = 8

/** Draws a ring of slices, each with a label on a line that leads out of its middle. */
export function canvasGraph({
  canvasID,
  data,
  width = 200,
  height = 200,
  radius = width / 2,
}: CanvasGraph): void {
  const canvas = document.getElementById(canvasID) as HTMLCanvasElement | null
  const context = canvas?.getContext('2d')
  if (!canvas || !context) return

  const sharpness = window.devicePixelRatio
  // Setting the size also resets the context, so scale, font and baseline have to follow it; a
  // second drawing thus starts empty and unscaled.
  canvas.width = width * sharpness
  canvas.height = height * sharpness
  canvas.style.width = `${width}px`
  canvas.style.height = `${height}px`
  context.scale(sharpness, sharpness)
  context.font = 'bold 14px "Microsoft Yahei", sans-serif'
  context.textBaseline = 'bottom'

  const centre = { x: width / 2, y: height / 2 }
  let start = 0
  for (const slice of data) {
    // Angles start at three o'clock and grow clockwise: a first slice of 0.25 ends at π/2,
    // straight down, with its label at π/4.
    const end = start + slice.value * 2 * Math.PI
    context.fillStyle = slice.color
    context.strokeStyle = slice.color
    fillSector(context, centre, radius * 0.5, start, end)
    drawLabel(context, centre, radius * 0.5, (start + end) / 2, slice.money)
    start = end
  }

  // Has to come after the loop, as it also hides the inner part of the label lines, which start at
  // the centre.
  context.fillStyle = '#fff'
  fillSector(context, centre, radius * 0.3, 0, 2 * Math.PI)
}

function fillSector(
  context: CanvasRenderingContext2D,
  centre: Point,
  radius: number,
  start: number,
  end: number,
) {
  context.beginPath()
  context.moveTo(centre.x, centre.y)
  context.arc(centre.x, centre.y, radius, start, end)
  context.fill()
}

function drawLabel(
  context: CanvasRenderingContext2D,
  centre: Point,
  radius: number,
  angle: number,
  text: string,
) {
  const rim = { x: centre.x + radius * Math.cos(angle), y: centre.y + radius * Math.sin(angle) }
  const isBeside = rim.x !== centre.x && rim.y !== centre.y
  const across = isBeside && rim.x > centre.x ? 1 : -1
  const down = isBeside && rim.y < centre.y ? -1 : 1
  const elbow = { x: rim.x + across * ELBOW, y: rim.y + down * ELBOW }

  context.beginPath()
  context.moveTo(centre.x, centre.y)
  context.lineTo(rim.x, rim.y)
  context.lineTo(elbow.x, elbow.y)
  // The line runs on under the text for exactly its width, measured in the font set above.
  context.lineTo(elbow.x + across * context.measureText(text).width, elbow.y)
  context.stroke()

  context.textAlign = across > 0 ? 'left' : 'right'
  context.fillText(text, elbow.x, elbow.y)
}
