/** What the page uses of the map service's script. */
declare namespace BMapGL {
  interface Point {
    lng: number
    lat: number
  }

  // Typed for this page only: the centre is given as text, not as a `Point`, and clicks deliver
  // their position in `latlng`.
  class Map {
    constructor(container: HTMLElement)
    centerAndZoom(center: string, zoom: number): void
    enableScrollWheelZoom(enabled: boolean): void
    addEventListener(event: 'click', listener: (event: { latlng: Point }) => void): void
    addOverlay(overlay: Marker): void
    /**
     * Takes the marker object itself, so whoever adds one must keep it to be able to remove it.
     */
    removeOverlay(overlay: Marker): void
  }

  class Marker {
    constructor(point: Point)
    setLabel(label: Label): void
  }

  class Label {
    constructor(html: string, options: { offset: Size })
    setStyle(style: Record<string, string>): void
  }

  class Size {
    width: number
    height: number
    constructor(width: number, height: number)
  }

  class Geocoder {
    /**
     * The result arrives later through `answer`, and may be null.
     */
    getLocation(point: Point, answer: (result: GeocoderResult | null) => void): void
  }

  interface GeocoderResult {
    address: string
    addressComponents: { street: string }
    surroundingPois: { title: string }[]
  }

  // `search` returns nothing; its results come to the `onSearchComplete` given at construction.
  class LocalSearch {
    constructor(
      map: Map,
      options: { renderOptions: { map: Map }; onSearchComplete: (result: LocalResult) => void },
    )
    search(keyword: string): void
    clearResults(): void
  }

  interface LocalResult {
    /**
     * Bounds the index of `getPoi`: with 3 results, 0 to 2 are valid.
     */
    getCurrentNumPois(): number
    getPoi(index: number): { title: string; address?: string; point: Point }
  }
}
