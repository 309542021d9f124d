import type { HardnessGroup, HardnessRow } from '../records'

const rowsOf = (groups: HardnessGroup[]) => groups.flatMap(({ shipDataDetail }) => shipDataDetail)
const hasValue = ({ dataValue = null }: HardnessRow) => dataValue !== null

export const isMeasured = (groups: HardnessGroup[]) =>
  rowsOf(groups).some((row) => !!row.dataName && hasValue(row))

/** The rows that are no longer as they were stored, cleared ones as well. */
export function changedRows(groups: HardnessGroup[], stored: HardnessGroup[]) {
  const before = new Map(rowsOf(stored).map((row) => [row.id, toFields(row)]))
  return rowsOf(groups)
    .map(toFields)
    .filter((row) => JSON.stringify(row) !== JSON.stringify(before.get(row.id)))
}

const toFields = ({ id, dataName = '', dataValue = null }: HardnessRow) => ({ id, dataName, dataValue })
