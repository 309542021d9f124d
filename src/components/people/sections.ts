export const headingHeight = 28
export const rowHeight = 60

export interface Section<Row> {
  heading: string
  rows: Row[]
  /** How far below the top of the list it begins, in px. */
  top: number
}

/** Puts rows together under their headings, which stand in the order in which they first occur. */
export function toSections<Row>(rows: Row[], headingOf: (row: Row) => string): Section<Row>[] {
  const found = new Map<string, Row[]>()
  for (const row of rows) {
    const heading = headingOf(row)
    const section = found.get(heading)
    if (section) section.push(row)
    else found.set(heading, [row])
  }
  let bottom = 0
  return Array.from(found, ([heading, members]) => {
    const top = bottom
    bottom += headingHeight + members.length * rowHeight
    return { heading, rows: members, top }
  })
}

/** The rows of a section that lie between two heights of the list, and the number of those before them. */
export function rowsBetween<Row>({ rows, top }: Section<Row>, from: number, to: number) {
  const placeAt = (height: number) => (height - top - headingHeight) / rowHeight
  const before = Math.min(Math.max(0, Math.floor(placeAt(from))), rows.length)
  return { before, rows: rows.slice(before, Math.max(0, Math.ceil(placeAt(to)))) }
}
