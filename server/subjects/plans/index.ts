export { tables } from './tables'
export const calls = []
export const seed = () => {}
