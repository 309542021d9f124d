/*
 * Collects the call sets of this folder in one array and passes on seed and tables beside it. A
 * new set has to be added to the array to be included.
 */
import { constructionRecords } from './constructionRecords'
import { dataEntry } from './dataEntry'
import { documents } from './documents'
import { executors } from './executors'
import { gathering } from './gathering'
import { parts } from './parts'
import { requirements } from './requirements'
import { tasks } from './tasks'
import { templates } from './templates'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [
  tasks,
  executors,
  requirements,
  gathering,
  parts,
  templates,
  documents,
  constructionRecords,
  dataEntry,
]
