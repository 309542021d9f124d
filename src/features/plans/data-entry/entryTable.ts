import type { DataEntryType } from '../records'

export interface EntryRow {
  id: string
  /** It is on the phone alone. */
  isNew: boolean
  cells: string[]
}

export interface EntryType {
  name: string
  rows: EntryRow[]
}

export interface EntryTable {
  header: string[]
  types: EntryType[]
}

/** Columns of a table without a header. */
const usualColumns = 3

export const columnsOf = ({ header }: EntryTable) => header.length || usualColumns

export function toTable(types: DataEntryType[]): EntryTable {
  const header = types.at(-1)?.header
  return {
    header: header ? header.split(',') : [],
    types: types
      .filter(({ dataValueDetail }) => dataValueDetail?.length)
      .map(({ typetContent, columnNumbe, dataValueDetail = [] }) => ({
        name: typetContent,
        rows: dataValueDetail.map((row) => ({
          id: row.dateReqId,
          isNew: false,
          cells: Array.from({ length: columnNumbe }, (_, index) => row[`dateValue${index + 1}`] ?? ''),
        })),
      })),
  }
}

export const newRowsOf = ({ rows }: EntryType) => rows.filter(({ isNew }) => isNew)

/** The new rows of a type that the server lacks: what got no answer may have come back as stored rows. */
export function missingRows({ types }: EntryTable, type: EntryType) {
  const textOf = ({ cells }: EntryRow) => cells.join('\n').trimEnd()
  const isAdded = ({ id }: EntryRow) => !type.rows.some((row) => row.id === id)
  const loaded = types.find(({ name }) => name === type.name)?.rows ?? []
  const arrived = loaded.filter(isAdded).map(textOf)
  return newRowsOf(type).filter((row) => {
    const place = arrived.indexOf(textOf(row))
    if (place >= 0) arrived.splice(place, 1)
    return place < 0
  })
}

/** Puts rows below the others of their type, which may be a new one. */
export function addRows({ types }: EntryTable, name: string, rows: EntryRow[]) {
  const known = types.find((type) => type.name === name)
  if (known) known.rows.push(...rows)
  else if (rows.length) types.push({ name, rows })
}

/** A row as the server takes it. */
export const toFields = ({ name }: EntryType, { cells }: EntryRow): Record<string, string> => ({
  typetContent: name,
  ...Object.fromEntries(cells.map((value, index) => [`dateValue${index + 1}`, value])),
})
