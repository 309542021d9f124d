import { executors } from './executors'
import { gathering } from './gathering'
import { parts } from './parts'
import { requirements } from './requirements'
import { tasks } from './tasks'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [tasks, executors, requirements, gathering, parts]
