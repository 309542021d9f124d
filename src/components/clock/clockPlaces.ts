export interface NewClockPlace {
  longitude: number
  latitude: number
  /** The address. */
  rangeName: string
  /** In km. */
  range: number
}

export type ClockPlaceRecord = { id: string } & Partial<NewClockPlace>
