import { recruitment } from './calls'
import { recruiting } from './recruiting'
import { recruitCounts } from './recruitCounts'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [recruitment, recruiting, recruitCounts]
