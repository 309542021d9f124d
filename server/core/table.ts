import { beforeChange, ifCallFails, watched } from './changes'
import { Refusal } from './refusal'

type Where<Row> = Partial<Row> | ((row: Row) => boolean)

/** Rows of one kind, in the order in which they were added. What a call changes in them is taken back if it fails. */
export class Table<
  Row extends Record<Key, string>,
  Key extends string = 'id',
  Added extends object = Omit<Row, Key>,
> {
  private readonly rows = new Map<string, Row>()
  /** Count up in the order of the rows, for those that come back to their place. */
  private readonly places = new WeakMap<Row, number>()
  private lastPlace = 0
  /** The rows by each field that was asked for; forgotten when that field of a row changes. */
  private readonly indexes = new Map<PropertyKey, Map<string, Row[]>>()

  /** Ids count up from the one after `lastId`. */
  constructor(
    private readonly key = 'id' as Key,
    private lastId = 0,
  ) {}

  list(where: Where<Row> = {}) {
    return this.candidates(where).filter(toTest(where))
  }

  /** The rows that can fit, as far as that is known without looking at them. */
  private candidates(where: Where<Row>) {
    const [field] = Object.keys(where) as (keyof Row)[]
    if (typeof where === 'function' || !field) return [...this.rows.values()]
    const row = this.rows.get(String(where[this.key]))
    if (row) return [row]
    return this.indexOf(field).get(String(where[field])) ?? []
  }

  private indexOf(field: keyof Row) {
    const known = this.indexes.get(field)
    if (known) return known
    const index = new Map<string, Row[]>()
    this.indexes.set(field, index)
    for (const row of this.rows.values()) addTo(index, row[field], row)
    return index
  }

  find(where: Where<Row>) {
    return this.list(where)[0]
  }

  get(id: string) {
    const row = this.rows.get(String(id))
    if (!row) throw new Refusal('记录不存在或已被删除')
    return row
  }

  /** Adds a row under a new id, whatever id the fields bring. */
  add(fields: Added) {
    return this.put({ ...fields, [this.key]: String(++this.lastId) } as unknown as Row)
  }

  /** Sets the row of a key that has a meaning of its own, such as a phone number. */
  put(fields: Row) {
    const row = watched(fields)
    const id = row[this.key]
    const before = this.rows.get(id)
    this.places.set(row, before ? this.places.get(before)! : ++this.lastPlace)
    this.rows.set(id, row)
    beforeChange(row, (field) => this.indexes.delete(field))
    if (before) this.indexes.clear()
    else for (const [field, index] of this.indexes) addTo(index, row[field as keyof Row], row)
    ifCallFails(() => {
      this.indexes.clear()
      if (before) this.rows.set(id, before)
      else this.rows.delete(id)
    })
    return row
  }

  change(id: string, fields: Partial<Row>) {
    const row = this.get(id)
    return Object.assign(row, fields, { [this.key]: row[this.key] })
  }

  remove(id: string) {
    const row = this.rows.get(String(id))
    if (!row) return
    this.rows.delete(String(id))
    this.indexes.clear()
    ifCallFails(() => this.bringBack(row))
  }

  private bringBack(row: Row) {
    this.indexes.clear()
    const placeOf = (other: Row) => this.places.get(other)!
    const later = [...this.rows.values()].filter((other) => placeOf(other) > placeOf(row))
    for (const other of later) this.rows.delete(other[this.key])
    for (const other of [row, ...later]) this.rows.set(other[this.key], other)
  }

  /** Goes on with the rows and the ids of another table. */
  continue({ rows, lastId }: Table<Row, Key>) {
    for (const row of rows.values()) this.put(row)
    this.lastId = lastId
  }
}

function addTo<Row>(index: Map<string, Row[]>, value: unknown, row: Row) {
  const group = index.get(String(value))
  if (group) group.push(row)
  else index.set(String(value), [row])
}

function toTest<Row>(where: Where<Row>) {
  if (typeof where === 'function') return where
  const wanted = Object.entries(where) as [keyof Row, unknown][]
  return (row: Row) => wanted.every(([key, value]) => isSame(row[key], value))
}

/** Query strings and forms carry numbers as texts. A missing value equals none, not even the text "undefined". */
const isSame = (value: unknown, wanted: unknown) =>
  value !== undefined && wanted !== undefined && String(value) === String(wanted)
