import { recruitment } from './calls'

export { seed } from './seed'
export { tables } from './tables'
export const calls = [recruitment]
