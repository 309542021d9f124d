import { login } from './calls'

export { tables } from './tables'
export const calls = [login]
export const seed = () => {}
