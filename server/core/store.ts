import { tables } from './tables'

/** All records of the platform; they live as long as it runs. Each subject declares its own tables beside them. */
export interface Store extends ReturnType<typeof tables> {}

export const createStore = (subjects: readonly { tables: () => object }[]) =>
  Object.assign(tables(), ...subjects.map((subject) => subject.tables())) as Store
