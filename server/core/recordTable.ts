import { Refusal } from './refusal'
import { Table } from './table'

/**
 * A table that knows a blank row, so that the fields of a call can be stored as they came: what is missing is
 * blank, each value becomes what it is in the blank row (a text, a number, a list), and foreign fields stay out.
 */
export class RecordTable<Row extends Record<Key, string>, Key extends string = 'id'> extends Table<
  Row,
  Key,
  Partial<Row>
> {
  constructor(
    key: Key,
    private readonly blank: () => Omit<Row, Key>,
    lastId?: number,
  ) {
    super(key, lastId)
  }

  override add(fields: Partial<Row>) {
    const blank = this.blank()
    return super.add({ ...blank, ...read(fields, blank) } as Partial<Row>)
  }

  /** Changes what was sent: `null` empties a field, `undefined` leaves it as it is. */
  override change(id: string, fields: Partial<Row>) {
    return super.change(id, read(fields, this.blank()) as Partial<Row>)
  }
}

function read<Blank extends object>(fields: object, blank: Blank) {
  const known = Object.entries(fields).filter(
    ([key, value]) => Object.hasOwn(blank, key) && value !== undefined,
  )
  return Object.fromEntries(
    known.map(([key, value]) => [key, readAs(blank[key as keyof Blank], value)]),
  ) as Partial<Blank>
}

function readAs(blank: unknown, value: unknown) {
  if (value === null) return blank
  if (typeof blank === 'string') return toText(value)
  if (typeof blank === 'number') return toNumber(value, blank)
  if (Array.isArray(blank)) return toList(value)
  return value
}

/** A form carries lists as texts. */
function toList(value: unknown) {
  const list = typeof value === 'string' ? (JSON.parse(value || '[]') as unknown) : value
  if (!Array.isArray(list)) throw new Refusal('参数错误')
  return list
}

function toText(value: unknown) {
  if (typeof value === 'object') throw new Refusal('参数错误')
  return String(value)
}

function toNumber(value: unknown, blank: number) {
  // What a form sends for an emptied number.
  if (value === '' || value === 'null') return blank
  const number = Number(value)
  if (!Number.isFinite(number)) throw new Refusal('请输入数字')
  return number
}
