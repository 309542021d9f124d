import { recruitment } from './calls'
import { recruiting } from './recruiting'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [recruitment, recruiting]
