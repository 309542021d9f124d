import { subjects } from '../subjects'
import { tables as platformTables } from './tables'

type Merged<Part> = (Part extends unknown ? (part: Part) => void : never) extends (all: infer All) => void
  ? All
  : never

/** All records of the platform, subject by subject; they live as long as it runs. */
export type Store = ReturnType<typeof platformTables> &
  Merged<ReturnType<(typeof subjects)[number]['tables']>>

export const createStore = () =>
  Object.assign(platformTables(), ...subjects.map(({ tables }) => tables())) as Store
