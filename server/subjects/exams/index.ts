import { audit } from './audit'
import { exams } from './exams'
import { library } from './library'
import { practice } from './practice'
import { results } from './results'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [exams, results, practice, library, audit]
