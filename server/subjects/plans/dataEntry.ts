/*
 * Keeps the tables of values that tasks ask for. A `DataEntry` belongs to a task, its rows point
 * to it by `realizeId`, and rows with the same `typetContent` form one block on the page. Values
 * are stored as a list but travel as `dateValue1`, `dateValue2` and so on: `readValues` converts
 * them on the way in and `toTypes` on the way out. Reading, filling in and adding rows each
 * require a different right to the task.
 */
import type { DataEntryRow, DataEntryType } from '@/features/plans/records'
import { RecordTable } from '../../core/recordTable'
import type { Store } from '../../core/store'
import type { Calls } from '../../core/subject'
import { workedPlan } from '../work-orders/access'
import { managedPlan, seenPlan } from './access'

export const dataEntryTables = () => ({
  /** The table of values that a task asks for. */
  dataEntries: new RecordTable<DataEntry, 'realizeId'>('realizeId', () => ({ planId: '', header: '' })),
  dataEntryRows: new RecordTable<StoredRow, 'dateReqId'>('dateReqId', () => ({
    realizeId: '',
    typetContent: '',
    values: [],
  })),
})

interface DataEntry {
  realizeId: string
  planId: string
  /**
   * The column titles, separated by commas; the seeded header names three, for the three values of
   * each row.
   */
  header: string
}

interface StoredRow {
  dateReqId: string
  realizeId: string
  typetContent: string
  /**
   * The value at index 0 travels as `dateValue1`.
   */
  values: string[]
}

type SentRow = Pick<DataEntryType, 'typetContent'> & DataEntryRow

export const dataEntry: Calls = ({ on, store }) => {
  on<{ planId: string }>('POST api/WorkOrder/DateRequireDetaile', ({ body, user }) => {
    const { planId } = seenPlan(store, user, body.planId)
    const entry = store.dataEntries.find({ planId })
    return { items: entry ? toTypes(store, entry) : [] }
  })

  on<SentRow>('POST api/WorkOrder/DateRequireUpdate', ({ body, user }) => {
    // The task is reached from the stored row, through its entry, so the right is checked for the
    // task that the row really belongs to.
    const { dateReqId, realizeId } = store.dataEntryRows.get(body.dateReqId)
    workedPlan(store, user, store.dataEntries.get(realizeId).planId)
    // Replaces the whole list, so a value that is not sent again is gone.
    store.dataEntryRows.change(dateReqId, { values: readValues(body) })
  })

  on<{ realizeId: string; dateRequireList: SentRow[] }>(
    'POST api/ConstructionPlan/RealizeAdd',
    ({ body, user }) => {
      const { realizeId, planId } = store.dataEntries.get(body.realizeId)
      managedPlan(store, user, planId)
      for (const row of body.dateRequireList)
        store.dataEntryRows.add({ realizeId, typetContent: row.typetContent, values: readValues(row) })
    },
  )

  // Nobody is kept out of a table while another one works in it, so there is nothing to give free.
  on('POST api/WorkOrder/DeleteInOperation', () => true)
}

function toTypes(store: Store, { realizeId, header }: DataEntry): DataEntryType[] {
  const all = store.dataEntryRows.list({ realizeId })
  // The set keeps the order of first appearance. The three seeded rows give two blocks, the first
  // with two rows and the second with one.
  return [...new Set(all.map(({ typetContent }) => typetContent))].map((typetContent) => {
    const rows = all.filter((row) => row.typetContent === typetContent)
    // `columnNumbe` is the length of the longest row. `rows` has at least one element, since each
    // `typetContent` was taken from a row, so `Math.max` always has an argument.
    return {
      typetContent,
      columnNumbe: Math.max(...rows.map(({ values }) => values.length)),
      header,
      dataValueDetail: rows.map(({ dateReqId, values }) => ({
        dateReqId,
        ...Object.fromEntries(values.map((value, index) => [`dateValue${index + 1}`, value])),
      })),
    }
  })
}

function readValues(row: SentRow) {
  const values: string[] = []
  // Stops at the first number that is absent: `dateValue1` and `dateValue3` without `dateValue2`
  // give one value. A key that is present but null becomes an empty string and so keeps its
  // column.
  for (let column = 1; `dateValue${column}` in row; column++)
    values.push(String(row[`dateValue${column}`] ?? ''))
  return values
}

export function seedDataEntry(store: Store, planId: string) {
  const { realizeId } = store.dataEntries.add({ planId, header: '部位,修前(mm),修后(mm)' })
  const rows = [
    ['导轴承间隙', '上导轴承', '0.42', '0.18'],
    ['导轴承间隙', '下导轴承', '0.55', '0.20'],
    ['叶轮外圆跳动', '1号叶片', '0.31', '0.08'],
  ]
  // The first text of a row is its block, the other three are its values.
  for (const [typetContent, ...values] of rows) store.dataEntryRows.add({ realizeId, typetContent, values })
}
