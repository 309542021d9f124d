/* global places */

// Stands in for the map service's own script: one archipelago with a few places, and what the app's map page calls.

const area = { west: 121.72, east: 122.48, south: 29.62, north: 30.36 }
/**
 * Each text is one outline of "longitude,latitude" corners. The first corner is not repeated at
 * the end, since coast closes the line itself. The last outline reaches beyond the area, to 121.60
 * and 29.50, and is cut off at the sheet's edge.
 */
const islands = [
  '121.96,30.08 122.04,30.16 122.13,30.14 122.22,30.10 122.30,30.05 122.37,29.98 122.34,29.93 122.24,29.94 122.17,29.98 122.08,29.99 122.00,30.03',
  '122.08,30.25 122.14,30.32 122.24,30.31 122.27,30.25 122.20,30.23',
  '121.84,30.02 121.86,30.10 121.92,30.07 121.91,29.99 121.87,29.98',
  '121.90,30.08 121.93,30.12 121.96,30.11 121.95,30.07',
  '122.35,29.93 122.42,29.94 122.42,29.84 122.37,29.83',
  '122.36,30.03 122.40,30.03 122.41,29.97 122.37,29.96',
  '122.03,29.77 122.12,29.80 122.20,29.73 122.17,29.66 122.07,29.69',
  '122.22,29.85 122.30,29.86 122.33,29.78 122.25,29.76',
  '121.60,30.02 121.80,29.97 121.95,29.90 122.06,29.86 122.02,29.78 121.92,29.70 121.86,29.50 121.60,29.50',
]

/**
 * Gives a percentage of the sheet's width, which fits both the 100 by 100 viewBox and CSS: 122.10
 * becomes 50.
 */
const across = (lng) => ((lng - area.west) / (area.east - area.west)) * 100
/**
 * Latitude grows northwards but the page grows downwards, so it is counted from the north edge:
 * 30.36 becomes 0 and 29.99 becomes 50.
 */
const down = (lat) => ((area.north - lat) / (area.north - area.south)) * 100

/** A closed line that rounds the corners of a shape. */
function coast(corners) {
  const points = corners.split(' ').map((corner) => {
    const [lng, lat] = corner.split(',')
    return [across(lng), down(lat)]
  })
  // The remainder pairs the last corner with the first, which makes the outline a ring.
  const middles = points.map(([x, y], index) => {
    const [nextX, nextY] = points[(index + 1) % points.length]
    return [(x + nextX) / 2, (y + nextY) / 2]
  })
  // The line starts in the middle of the closing side. Each corner is then the control point of a
  // curve that ends in the middle of the next side, so the coast passes through the middles and
  // only bends towards the corners. Points turn into "x,y" when put into the text.
  return `M${middles.at(-1)}${points.map((point, index) => `Q${point} ${middles[index]}`).join('')}Z`
}

/** Puts an element on the map, at a point. */
function pin(className, { lng, lat }) {
  const element = document.createElement('div')
  element.className = `played-map-${className}`
  // Percentages refer to the sheet, so the element has to be appended there to stand at its point.
  Object.assign(element.style, { left: `${across(lng)}%`, top: `${down(lat)}%` })
  return element
}

const sheetStyle = document.createElement('style')
// The pins are squares with one sharp corner, which the turn by 45 degrees points downwards. Their
// centre lies 16px above the point and half their diagonal is about 14px, so the tip ends just
// above it.
sheetStyle.textContent = `
  .played-map { overflow: auto; background: #b9dcec; scrollbar-width: none }
  .played-map-sheet { position: relative; height: 1200px; width: 1070px; overflow: hidden; font-size: 12px }
  .played-map-sheet svg { position: absolute; width: 100%; height: 100% }
  .played-map-sheet div { position: absolute; white-space: nowrap }
  .played-map-place { translate: 0 -50%; padding-left: 8px; color: #31545e }
  .played-map-place::before { content: ''; position: absolute; left: -4px; top: calc(50% - 4px); width: 8px; height: 8px; border-radius: 50%; background: #4a7d8c }
  .played-map-marker::before, .played-map-hit::before { content: ''; position: absolute; left: -10px; top: -26px; width: 20px; height: 20px; rotate: 45deg; border-radius: 50% 50% 0 50%; background: #e64340; box-shadow: inset 0 0 0 6px #e64340, inset 0 0 0 10px #fff }
  .played-map-hit::before { background: #08a283; box-shadow: inset 0 0 0 6px #08a283, inset 0 0 0 10px #fff }
`
document.head.append(sheetStyle)

/**
 * Hides the built-in Map in this script.
 */
class Map {
  constructor(container) {
    this.container = container
    container.classList.add('played-map')
    this.sheet = document.createElement('div')
    this.sheet.className = 'played-map-sheet'
    this.sheet.innerHTML = `<svg viewBox="0 0 100 100" preserveAspectRatio="none"><path fill="#f3f1e7" stroke="#d5dcc9" stroke-width="0.3" d="${islands.map(coast).join('')}"/></svg>`
    for (const { title, point } of places) {
      const place = pin('place', point)
      place.textContent = title
      this.sheet.append(place)
    }
    container.append(this.sheet)
  }

  /** Wherever it is sent, this map shows the middle of what it knows. */
  centerAndZoom() {
    this.show({ lng: 122.18, lat: 30 })
  }

  /**
   * The sheet has a fixed size, so there is no zoom to switch on.
   */
  enableScrollWheelZoom() {}

  /**
   * Turns the percentages into pixels and takes off half the visible size, so that the point lands
   * in the middle. On a sheet 1070px wide, 122.18 lies at about 648px; a container of 375px
   * scrolls to about 460px.
   */
  show({ lng, lat }) {
    const { container, sheet } = this
    container.scrollTo(
      (across(lng) / 100) * sheet.clientWidth - container.clientWidth / 2,
      (down(lat) / 100) * sheet.clientHeight - container.clientHeight / 2,
    )
  }

  addEventListener(event, listener) {
    this.sheet.addEventListener(event, ({ clientX, clientY }) => {
      // The rectangle moves along with scrolling, so the offset within it needs no scroll
      // position. The sums below reverse across and down: a click in the middle of the sheet gives
      // 122.10 and 29.99.
      const { left, top, width, height } = this.sheet.getBoundingClientRect()
      listener({
        latlng: {
          lng: area.west + ((clientX - left) / width) * (area.east - area.west),
          lat: area.north - ((clientY - top) / height) * (area.north - area.south),
        },
      })
    })
  }

  addOverlay({ element }) {
    // The element already carries its position from pin.
    this.sheet.append(element)
  }

  removeOverlay({ element }) {
    element.remove()
  }
}

class Marker {
  constructor(point) {
    this.element = pin('marker', point)
  }

  setLabel({ element }) {
    // Replaces an earlier label; the pin itself is drawn by ::before and stays.
    this.element.replaceChildren(element)
  }
}

/**
 * Has to be called with `new`, as it fills `this`.
 */
function Size(width, height) {
  Object.assign(this, { width, height })
}

class Label {
  constructor(html, { offset }) {
    this.element = document.createElement('div')
    this.element.innerHTML = html
    // The offset counts from the marker's point, because the label becomes a child of the marker's
    // element.
    Object.assign(this.element.style, { left: `${offset.width}px`, top: `${offset.height}px` })
  }

  setStyle(style) {
    Object.assign(this.element.style, style)
  }
}

class Geocoder {
  /** Knows the street close to a place, its name further off, and nothing on the open sea. */
  getLocation(point, answer) {
    // Measured in plain degrees, which is enough to rank places this close together.
    const distanceTo = (place) => Math.hypot(place.point.lng - point.lng, place.point.lat - point.lat)
    const nearest = places.toSorted((a, b) => distanceTo(a) - distanceTo(b))[0]
    const distance = distanceTo(nearest)
    const isNear = distance < 0.015
    // Answers later, as a request would. At 0.01 degrees both the address and the place are given,
    // at 0.05 only the place, at 0.12 neither.
    setTimeout(answer, 100, {
      address: isNear ? nearest.address : '',
      addressComponents: { street: isNear ? nearest.address : '' },
      surroundingPois: distance < 0.12 ? [nearest] : [],
    })
  }
}

class LocalSearch {
  constructor(map, { onSearchComplete }) {
    Object.assign(this, { map, onSearchComplete, hits: [] })
  }

  search(keyword) {
    // The pins of the search before have to go first, since hits is about to be overwritten and
    // they could no longer be found.
    this.clearResults()
    const found = places.filter(({ title, address }) => (title + address).includes(keyword))
    this.hits = found.map(({ point }) => pin('hit', point))
    this.map.sheet.append(...this.hits)
    if (found.length) this.map.show(found[0].point)
    // Both functions read this search's own list, so a later search does not change a result
    // already handed out.
    const result = { getCurrentNumPois: () => found.length, getPoi: (index) => found[index] }
    setTimeout(() => this.onSearchComplete(result), 100)
  }

  clearResults() {
    for (const hit of this.hits) hit.remove()
    this.hits = []
  }
}

// Callers reach the classes through this one global name.
window.BMapGL = { Map, Marker, Size, Label, Geocoder, LocalSearch }
