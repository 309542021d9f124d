import type { HardnessGroup, HardnessRow } from '../records'

/** A group whose rows still know what came from the server. */
export type FormGroup = Omit<HardnessGroup, 'shipDataDetail'> & {
  shipDataDetail: (HardnessRow & { stored: ReturnType<typeof toFields> })[]
}

export const toFormGroups = (groups: HardnessGroup[]): FormGroup[] =>
  groups.map((group) => ({
    ...group,
    shipDataDetail: group.shipDataDetail.map((row) => ({ ...row, stored: toFields(row) })),
  }))

const rowsOf = (groups: FormGroup[]) => groups.flatMap(({ shipDataDetail }) => shipDataDetail)

export const isMeasured = (groups: FormGroup[]) =>
  rowsOf(groups).some(({ dataName, dataValue = null }) => !!dataName && dataValue !== null)

/** The rows that the user has changed, cleared ones as well. Others may have stored theirs meanwhile. */
export const changedRows = (groups: FormGroup[]) =>
  rowsOf(groups)
    .filter((row) => JSON.stringify(toFields(row)) !== JSON.stringify(row.stored))
    .map(toFields)

const toFields = ({ id, dataName = '', dataValue = null }: HardnessRow) => ({ id, dataName, dataValue })
